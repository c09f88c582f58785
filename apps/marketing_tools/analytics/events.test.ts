import {AnalyticsCollector, VeskToastHelper} from '@library/common/analytics';
import {userInstance} from '@library/common/session';
import {expect, it, vi} from 'vitest';
import {toolkit} from '../api/client';
import {caseEvents, MY_CASE} from './caseEvents';
import {cardShares, caseShares} from './shareEvents';

it('tells the back end of a share before analytics, as the user who is signed in', () => {
  // As far as the host knows, no page is in front.
  VeskToastHelper.setCurrentRouteName('');
  userInstance.setInfo({employeeId: 1000011, employeeName: '王芳'}, false);
  const told: unknown[] = [];
  vi.spyOn(toolkit, 'exchange').mockImplementation(async ({path}, fields) => {
    told.push([path, fields]);
    return {status: 200, data: {code: 1}} as Awaited<ReturnType<typeof toolkit.exchange>>;
  });
  vi.spyOn(AnalyticsCollector.prototype, 'collectEvent').mockImplementation(
    (name, event) => void told.push([name, event?.params]),
  );

  caseShares.collectShareCaseWeixin({id: 805001, caseCategory: 6}, MY_CASE);
  cardShares.collectSharePanelCopy(1000011);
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
