/*
 * Checks that each share reaches the back end and analytics, in that order and with the right
 * codes. Both ways out are replaced, toolkit.exchange for requests and collectEvent for analytics,
 * and write into one list, so the list shows the order as well as the content. The first test
 * compares whole records, the second goes through all share reporters in a short form.
 */
import {AnalyticsCollector, VeskToastHelper} from '@library/common/analytics';
import {userInstance} from '@library/common/session';
import {expect, it, vi} from 'vitest';
import {toolkit} from '../api/client';
import {caseEvents, MY_CASE} from './caseEvents';
import {cardPosterShares, cardShares, caseLongPictureShares, caseShares, proposalShares} from './shareEvents';

it('tells the back end of a share before analytics, as the user who is signed in', () => {
  // As far as the host knows, no page is in front.
  VeskToastHelper.setCurrentRouteName('');
  // The reporters for cases read the employee from here, while those for cards get the id as an
  // argument.
  userInstance.setInfo({employeeId: 1000011, employeeName: '王芳'}, false);
  const told: unknown[] = [];
  vi.spyOn(toolkit, 'exchange').mockImplementation(async ({path}, fields) => {
    told.push([path, fields]);
    return {status: 200, data: {code: 1}} as Awaited<ReturnType<typeof toolkit.exchange>>;
  });
  vi.spyOn(AnalyticsCollector.prototype, 'collectEvent').mockImplementation(
    (name, event) => void told.push([name, event?.params]),
  );

  // Category 6 counts as a native case and gives sourceType 4. The second test uses category 3,
  // which gives 2.
  caseShares.collectShareCaseWeixin({id: 805001, caseCategory: 6}, MY_CASE);
  // A card is reported with sourceId 0, since the employee's id already tells whose it is. With no
  // page in front, current_page_id falls back to PF0005.
  cardShares.collectSharePanelCopy(1000011);
  // An event that isn't a share leaves no entry for the back end.
  caseEvents.collectChangeCaseHubListPage(2);

  const report = '/backend/share/report/';
  const byEmployee = {employeeId: 1000011};
  expect(told).toEqual([
    [report, {...byEmployee, sourceType: 4, sourceForm: 2, sourceId: 805001, target: 2}],
    [
      'func_operation',
      {source_page: MY_CASE, func_type: '微信好友', ext_info: {id: 805001, caseCategory: 6, ...byEmployee}},
    ],
    [report, {...byEmployee, sourceType: 1, sourceForm: 1, sourceId: 0, target: 1}],
    [
      'func_operation',
      {
        source_page: '工作台页',
        func_type: '复制链接',
        func_type_id: 'FO0005013',
        ext_info: '',
        current_page_id: 'PF0005',
      },
    ],
    ['list_operation', {source_page: 'Cantle案例页', list_action_type: '翻页', use_filter: {page: 2}}],
  ]);
});

it('tells the back end what was shared, in which form and where', () => {
  const told: string[] = [];
  vi.spyOn(toolkit, 'exchange').mockImplementation(async (_operation, fields: any) => {
    told.push([fields.sourceType, fields.sourceForm, fields.target].join(' '));
    return {status: 200, data: {code: 1}} as Awaited<ReturnType<typeof toolkit.exchange>>;
  });
  // Adds the button's text to the entry that the report has just made. If analytics were told
  // first, the text would land on the entry of the share before, and the lines below wouldn't
  // match.
  vi.spyOn(AnalyticsCollector.prototype, 'collectEvent').mockImplementation(
    (_name, event) => void (told[told.length - 1] += ` ${String(event?.params?.['func_type'])}`),
  );
  // Object.values keeps the order of declaration, so the expected lines follow the order in
  // shareEvents. A reporter that is added or moved there changes this list.
  const ofCases = [...Object.values(caseShares), ...Object.values(caseLongPictureShares)];
  for (const share of ofCases) share({id: 800003, caseCategory: 3}, MY_CASE);
  // The proposal's id comes first, then the employee's.
  for (const share of Object.values(proposalShares)) share(9501, 1000011);
  for (const share of [...Object.values(cardShares), ...Object.values(cardPosterShares)]) share(1000011);
  // Kind, form and place.
  expect(told).toEqual([
    '2 2 2 微信好友',
    '2 1 3 朋友圈',
    '2 1 1 系统分享',
    '2 1 4 Jintra录屏',
    '2 3 2 发微信',
    '2 3 3 发朋友圈',
    '2 3 1 保存海报',
    '2 3 1 系统分享',
    '2 4 2 发微信',
    '2 4 3 发朋友圈',
    '2 4 1 保存长图',
    '2 4 1 系统分享',
    '3 4 2 分享提案到微信好友',
    '3 4 3 分享提案到朋友圈',
    '3 4 1 保存提案长图',
    // Counted like a share to Moments.
    '3 4 3 系统分享提案',
    '1 2 2 分享名片到微信好友',
    '1 2 3 分享名片到朋友圈',
    '1 2 3 分享收藏海报',
    '1 1 1 复制链接',
    '1 1 1 系统分享名片',
    '1 3 2 分享海报到微信好友',
    '1 3 3 分享海报到朋友圈',
  ]);
});
