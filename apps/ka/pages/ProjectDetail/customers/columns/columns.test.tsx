/*
 * Checks the column builders by what a reader of the table would see: the titles joined into one
 * text, and the text of each cell rendered for a sample row. The first table of cases goes through
 * granularities and categories, and presses the first button to see what a row opens. The later
 * tests cover the figures chosen for a project, the wording of single cells, the names and notes
 * of incentive figures, and the sharing out of spare width.
 */
import {fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {
  CUSTOMER_STATISTICS_DIMENSION_VAL,
  INDEX_FORMAT_TYPE,
  PROJECT_CATEGORY,
} from '../../../../projects/constants';
import type {IncentiveMetric, ProjectCustomerRow} from '../../../../projects/model/customerRow';
import type {ProjectIndexItem} from '../../../../projects/model/indexes';
import {
  type CustomerColumn,
  getCommonColConfig,
  getEnumColConfig,
  getIndustryCol,
  getSaleDeptName,
  getSaleNameCol,
} from './cells';
import {type ColumnsProps, getColumns, withColumnsWidth} from './columns';
import {getMetricColumns, notesOf} from './incentiveColumns';
import {getIndexColumns} from './indexColumns';

const {RELATE_GROUP, GROUP, COMPANY, CUSTOMER, ACCOUNT} = CUSTOMER_STATISTICS_DIMENSION_VAL;
const {SPECIAL_PROJECT, CULTIVATE, STIMULATE, INCENTIVE} = PROJECT_CATEGORY;

const titles = (columns: readonly CustomerColumn[]) => columns.map(({title}) => title).join(' ');
/**
 * Renders one cell as the table would, with the value found under the column's key. Each call
 * mounts its own container and leaves it in the document, so buttons can still be pressed
 * afterwards.
 */
const cell = (column: CustomerColumn | undefined, row: ProjectCustomerRow) => {
  const value = column && (row as Record<string, unknown>)[column.key];
  return render(<>{column?.render?.(value as never, row, 0)}</>).container.textContent;
};

/**
 * One row serves all granularities below; the case decides which of these fields turn up in the
 * columns.
 */
const customer: ProjectCustomerRow = {
  accountId: 70001,
  accountName: '美妆账户',
  customerId: 60001,
  customerName: '晨光客户',
  companyId: 5001,
  companyName: '晨光公司',
  groupName: '晨光集团',
  relationGroupId: 8801,
  relationGroupName: '晨光关联组',
  customerType: 1,
  customerLevel: 2,
  customerCultivateStatus: 3,
  industryTagDesc: '美妆',
  customerSale: {employeeId: 7, employeeName: '王芳', departmentName: '美妆组'},
};
/**
 * The codes match `customerType`, `customerLevel` and `customerCultivateStatus` of the row above,
 * hence "品牌", "腰部" and "已消耗" in the cases.
 */
const planningEnums = {
  CUSTOMER_TYPE: [{code: 1, desc: '品牌'}],
  CUSTOMER_LEVEL: [{code: 2, desc: '腰部'}],
  CULTIVATE_CUSTOMER_STATUS: [{code: 3, desc: '已消耗'}],
};

/** The titles, what stands below them, and what a press on the name opens. */
it.each<[string, Partial<ColumnsProps>, string, string, unknown?]>([
  [
    'relation groups',
    {customerItemType: RELATE_GROUP, category: INCENTIVE},
    '关联组名称/编号 消耗',
    '晨光关联组8801分享 --',
    customer,
  ],
  [
    'groups',
    {customerItemType: GROUP},
    '集团名称 消耗 客户类型 客户层级',
    '晨光集团 -- 品牌 腰部',
    '晨光集团',
  ],
  [
    'groups of a salon',
    {customerItemType: GROUP, category: CULTIVATE},
    '集团名称 消耗 客户类型 客户层级 客户状态',
    '晨光集团 -- 品牌 腰部 已消耗',
    '晨光集团',
  ],
  [
    'companies',
    {customerItemType: COMPANY},
    '公司名称/ID 消耗 集团名称 客户类型 客户层级',
    '晨光公司5001 -- 晨光集团 品牌 腰部',
    5001,
  ],
  [
    'companies that are rewarded',
    {customerItemType: COMPANY, category: INCENTIVE},
    '公司名称/ID 消耗 关联组编号 关联组名称',
    '晨光公司5001 -- 8801 晨光关联组',
    5001,
  ],
  [
    'customers whose salespeople are rewarded',
    {customerItemType: CUSTOMER, category: STIMULATE},
    '客户名称/ID 消耗 销售姓名(ID) 销售部门 公司ID 公司名称 集团名称 行业类目 客户类型 客户层级',
    '晨光客户60001 -- 王芳(7) 美妆组 5001 晨光公司 晨光集团 美妆 品牌 腰部',
    5001,
  ],
  [
    'accounts with their progress',
    {customerItemType: ACCOUNT, category: STIMULATE, showSprintProcessBtn: true},
    '账户名称/ID  消耗 销售姓名(ID) 销售部门 客户ID 客户名称',
    '美妆账户70001 冲刺进度 -- 王芳(7) 美妆组 60001 晨光客户',
    5001,
  ],
  [
    'accounts on a turned page',
    {customerItemType: ACCOUNT, category: INCENTIVE, showSprintProcessBtn: true, landSpaceScreen: true},
    '账户名称/ID 消耗 客户ID 客户名称 公司ID 公司名称 关联组编号 关联组名称',
    '美妆账户70001 -- 60001 晨光客户 5001 晨光公司 8801 晨光关联组',
    5001,
  ],
  ['nobody knows whom', {customerItemType: 9}, '', ''],
])('describes %s', (_name, props, expected, cells, opened) => {
  // The same spy stands in for all three callbacks, so the argument tells what was opened: a
  // group's name, a company's id, or the row itself when it is shared.
  const open = vi.fn();
  const columns = getColumns({
    customerItemType: CUSTOMER,
    category: SPECIAL_PROJECT,
    indexColumns: [getCommonColConfig({title: '消耗', key: '101'})],
    planningEnums,
    projectId: 9001,
    projectName: '五月冲量',
    openCompany: open,
    openGroup: open,
    share: open,
    ...props,
  });
  // The sprint column has an empty title, which is why its case expects two spaces after
  // "账户名称/ID".
  expect(titles(columns)).toBe(expected);
  // "--" in the cases is the "消耗" column: the row has no field "101".
  expect(columns.map(column => cell(column, customer)).join(' ')).toBe(cells);
  // The name cell comes first, so its button is the first in the document. The unknown granularity
  // has no columns and thus no button.
  const [button] = screen.queryAllByRole('button');
  if (button) fireEvent.click(button);
  // Compares the whole list of calls, so a press that opened two things would fail too.
  expect(open.mock.calls).toEqual(opened ? [[opened]] : []);
});

/**
 * Its sub-index type agrees with the one in its configuration, which makes the figure eligible for
 * lists; a case that wants it hidden has to break that match.
 */
const index = (
  indexId: number,
  indexKey: string,
  more: Partial<ProjectIndexItem> = {},
): ProjectIndexItem => ({
  indexId,
  indexKey,
  name: indexKey,
  rowKey: String(indexId),
  singleSubIndexType: 1,
  formatType: INDEX_FORMAT_TYPE.COUNT,
  mainIndexConfig: {indexKey, singleSubIndexConfig: [{subIndexType: 1, subIndexName: '本期'}]},
  ...more,
});

it('has a column for each figure, one for packages, and none for what only cards show', () => {
  const shown = (selectIndexList: readonly ProjectIndexItem[], displayCustomerItemType?: number) =>
    titles(getIndexColumns({selectIndexList, displayCustomerItemType}));
  const [cost, amount] = [index(3, 'merchantCostIndex'), index(4, 'merchantAmountIndex')];
  // Without `singleSubIndexType` nothing in the configuration matches, and the figure drops out.
  const {singleSubIndexType: _none, ...card} = index(5, 'card');
  // The cost stands between A and B, and the package column takes its place; the amount after B
  // adds no second one.
  expect(shown([index(1, 'A'), cost, index(2, 'B'), amount, card])).toBe('A 招商包信息 B');
  // C asks for sub-index type 2 while its configuration has just type 1, so it is left out.
  expect(shown([amount, index(6, 'C', {singleSubIndexType: 2})])).toBe('招商包信息');

  const {mainIndexConfig} = index(7, 'D');
  const others = index(7, 'D', {mainIndexConfig: {...mainIndexConfig, displayCustomerType: [2]}});
  // Limited to type 2, D is shown when no type is asked for and when 2 is, but not for 1.
  expect([shown([others]), shown([others], 1), shown([others], 2)]).toEqual(['D', '', 'D']);

  const [column] = getIndexColumns({selectIndexList: [index(1, 'A')]});
  const items = (value?: unknown) => ({indexItemList: [{indexId: 1, indexKey: 'A', value}]});
  // Zero is a figure and must not turn into "--"; an empty text and a row without any list do.
  expect([cell(column, items(0)), cell(column, items('')), cell(column, {})]).toEqual(['0', '--', '--']);

  const [packages] = getIndexColumns({selectIndexList: [amount]});
  const bought = [
    {indexId: 3, indexKey: 'merchantCostIndex', value: 1_234_567},
    {indexId: 4, indexKey: 'merchantAmountIndex', value: 2},
  ];
  // 1,234,567 is 123.4567 in units of ten thousand and is cut to 123.45, not rounded to 123.46.
  expect(cell(packages, {indexItemList: bought})).toBe('招商包 2 个消耗 123.45万');
});

it.each<[string, CustomerColumn, ProjectCustomerRow, string]>([
  ['an unknown code', getEnumColConfig({title: '', key: 'customerType', enums: []}), {customerType: 7}, ''],
  ['no code', getEnumColConfig({title: '', key: 'customerType', enums: []}), {}, '--'],
  ['the finer industry', getIndustryCol(), {industryTagDesc: '美妆', secondIndustryTagDesc: '护肤'}, '护肤'],
  ['no industry', getIndustryCol(), {secondIndustryTagDesc: '护肤'}, '--'],
  ['a salesperson', getSaleNameCol(), {customerSale: {employeeId: 7, employeeName: '王芳'}}, '王芳(7)'],
  ['a salesperson without an id', getSaleNameCol(), {customerSale: {employeeName: '王芳'}}, '--'],
  ['a deep department', getSaleDeptName(), {customerSale: {departmentName: '甲-乙-丙-丁'}}, '丙-丁'],
  ['a high department', getSaleDeptName(), {customerSale: {departmentName: '甲-乙'}}, '甲-乙'],
  ['no department', getSaleDeptName(), {}, '--'],
])('writes %s', (_name, column, row, text) => {
  expect(cell(column, row)).toBe(text);
});

it("names an incentive activity's figures after their days, and notes those", () => {
  const period = (month: string) => ({startDate: `2024-${month}-01`, endDate: `2024-${month}-09`});
  // Leaves the key out when there is no unit, instead of setting it to undefined.
  const metric = (metricUnit?: IncentiveMetric['metricUnit']): IncentiveMetric => ({
    metricKey: 'cost',
    metricName: '消耗',
    ...(metricUnit !== undefined && {metricUnit}),
  });
  const [may, april] = [period('05'), period('04')];
  const metrics = [
    metric({incentivePeriod: may, contrastPeriod: april}),
    metric({incentivePeriod: may}),
    metric({incentivePeriod: null, contrastPeriod: april}),
    metric(),
  ];
  // With both periods the name stays bare, as one prefix would be wrong for half of the figure;
  // with one period it gets that period's prefix.
  expect(titles(getMetricColumns(metrics))).toBe('消耗 激励期-消耗 参照期-消耗 消耗');
  const values = [
    metric(),
    {...metric(), metricKey: 'before', value: 7, unitType: INDEX_FORMAT_TYPE.PERCENT},
  ];
  // Each column finds its figure by `metricKey` in the row's own list and formats it by the
  // `unitType` found there: the first has no value, the second writes 7 as a percentage.
  const figures = getMetricColumns(values).map(column => cell(column, {metricDataList: values}));
  expect(figures).toEqual(['--', '7.00%']);
  // The fourth metric has no period, so there are three notes for four columns.
  expect(notesOf(metrics)).toEqual([
    {
      name: '消耗',
      questionMark: '激励期日期：2024-05-01 ~ 2024-05-09，参照期日期：2024-04-01 ~ 2024-04-09',
    },
    {name: '激励期-消耗', questionMark: '激励期日期：2024-05-01 ~ 2024-05-09'},
    {name: '参照期-消耗', questionMark: '参照期日期：2024-04-01 ~ 2024-04-09'},
  ]);
});

it('gives the room that is left to the columns that scroll', () => {
  const columns = [100, 80, 80].map((width, at) => ({key: String(at), width}));
  const widths = (room: number) => withColumnsWidth(columns, room, 1).map(({width}) => width);
  // The columns need 260. In a room of 200 they keep their widths and scroll; in 300 the spare 40
  // is split between the two after the fixed one, 20 each.
  expect([widths(200), widths(300)]).toEqual([
    [100, 80, 80],
    [100, 100, 100],
  ]);
});
