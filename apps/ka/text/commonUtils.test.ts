import appEventBus, {GOTO_SCHEMA} from '@library/core/eventBus';
import {settings as hostSettings} from '@library/common/config';
import {Linking} from 'react-native';
import {describe, expect, it, vi} from 'vitest';
import * as utils from './commonUtils';

/** Each row says what a call gives. */
const check = (rows: readonly (readonly [text: unknown, written: unknown])[]) =>
  expect(rows.map(([, written]) => written)).toEqual(rows.map(([text]) => text));

it('writes amounts and percentages', () => {
  const {formatMoney, formatMoneyForOverall, formatBigNumberPercent, sliceUnit} = utils;
  check([
    ['1.23亿', formatMoney(123456789)],
    ['1,234.56万', formatMoney('12345678')],
    ['1.15万', formatMoney(11500)],
    ['-1.24万', formatMoney(-12345)],
    ['0元', formatMoney('0')],
    ['0元', formatMoney(0)],
    ['', formatMoney('abc')],
    ['', formatMoney(null)],
    ['1,234万', formatMoneyForOverall(12345678)],
    [['1.23', '万'], sliceUnit('1.23万')],
    ['999+%', formatBigNumberPercent(1000)],
    ['-999+%', formatBigNumberPercent(-1200)],
    ['12%', formatBigNumberPercent(12.34)],
    ['0%', formatBigNumberPercent(0)],
    ['--', formatBigNumberPercent('')],
  ]);
});

describe('on 2 January 2024', () => {
  it('calls days by names, weekdays and dates', () => {
    vi.useFakeTimers({now: new Date(2024, 0, 2, 9)});
    const {formatDate, formatDateWithWeeks, formatDailyReportCardDate} = utils;
    check([
      ['今天 1月2日', formatDateWithWeeks('2024-01-02')],
      ['前天 2023年12月31日', formatDateWithWeeks('2023-12-31', 'MM-DD')],
      ['周三 01-03', formatDateWithWeeks('2024-01-03', 'MM-DD')],
      ['昨天', formatDate('2024-01-01')],
      ['昨天1月1日', formatDate('2024-01-01', {showSuffixDate: true})],
      ['1月5日', formatDate('2024-01-05')],
      ['2023年12-31', formatDate('2023-12-31', {suffixDateformat: 'MM-DD'})],
      ['1月1日 ~ 1月2日', formatDailyReportCardDate(['2024-01-01', '2024-01-02'])],
      ['1月1日', formatDailyReportCardDate(['2024-01-01', '2024-01-01'])],
      ['2023年12月31日 ~ 2024年1月1日', formatDailyReportCardDate(['2023-12-31', '2024-01-01'])],
      ['', formatDailyReportCardDate(['2024-01-01'])],
    ]);
  });

  it('finds blocks of two months and the periods before', () => {
    vi.useFakeTimers({now: new Date(2024, 0, 2, 9)});
    const {get2MonthNum, getCurr2MonthDate, getNext2MonthDate, calLastPeriodDate, calLastPeriodDateBaseDay} =
      utils;
    check([
      [[1, 2], get2MonthNum()],
      [[11, 12], get2MonthNum('2024-12-31')],
      [['2024-11-01', '2024-12-01'], getCurr2MonthDate('2024-12-31')],
      [['2025-01-01', '2025-02-01'], getNext2MonthDate('2024-11-15')],
      [['2024-02-27', '2024-03-04'], calLastPeriodDate(['2024-03-05', '2024-03-11'])],
      [[], calLastPeriodDate(['2024-03-05'])],
      [['2023-10-01', '2023-12-31'], calLastPeriodDateBaseDay(['2024-01-01', '2024-03-31'])],
      [false, utils.isContinuousMonth('2024-02-01', '2024-02-28')],
    ]);
  });
});

it('tells what is empty, and names chosen codes', () => {
  const list = [{code: 1, desc: '品牌', children: [{code: 11, desc: '开屏'}]}];
  const {getEnumLabel} = utils;
  const today = new Date();
  check([
    [
      {a: 0, e: false, f: today, g: [0]},
      utils.pickByNotEmptyValue({a: 0, b: '', c: [], d: {}, e: false, f: today, g: [0]}),
    ],
    ['美妆组', utils.getLastLevelDeptName('商业化-中国销售-美妆组')],
    [5, utils.compose([])(5)],
    [9, utils.compose([(one: number, other: number) => one + other, (sum: number) => sum * 3])(1, 2)],
    ['开屏', getEnumLabel(list, 11)],
    [['品牌', ''], getEnumLabel(list, [1, '1'])],
    ['全部', getEnumLabel(list, [1, 11], {showTotal: true, totalLabel: '全部'})],
  ]);
});

const inApp = `${hostSettings.documentsHost}/zorn_static_page/openToPellumo.html`;
const document = `${hostSettings.messengerDocumentsHost}/wiki/1`;
it.each([
  [document, `phone ${hostSettings.messengerHost}/client/docs/open?url=${document}`],
  [
    `${hostSettings.messengerDocumentsHost}.evil.example/1`,
    `phone ${hostSettings.messengerDocumentsHost}.evil.example/1`,
  ],
  [
    `${inApp}?route=ka/ProjectDetail&projectId=9006&app=crm#top`,
    'phone pordex3711://micro_app/open?projectId=9006&app=ka&page=ProjectDetail',
  ],
  // By way of the phone, the app knows that anybody may have made the link.
  ['pordex3711://ka/CheckIn', 'phone pordex3711://ka/CheckIn'],
  [`${inApp}?route=ka`, undefined],
  ['javascript:alert(1)', undefined],
])('opens %s where it belongs', async (link, place) => {
  const opened: string[] = [];
  appEventBus.addEventListener(GOTO_SCHEMA, url => opened.push(`app ${url}`));
  vi.spyOn(Linking, 'openURL').mockImplementation(async url => void opened.push(`phone ${url}`));
  utils.openSchema(link);
  await new Promise(resolve => setTimeout(resolve));
  expect(opened).toEqual(place ? [place] : []);
});
