/*
 * Drives the customer table as a user would, with the back end's answers replaced by mocks. `show`
 * renders the table inside a host and a project context, and returns a function that changes this
 * context later. The tests cover sorting and paging, reloading on a new day, choosing rows,
 * enrolling an account with its related tasks, the companies of a group, and sharing an incentive
 * activity. Many steps depend on the order in which answers are queued, so a mock has to be set
 * before the press that uses it. The last cases check the enrolment request without rendering.
 */
import {Clipboard, Share} from '@library/common/nativeServices';
import appEventBus from '@library/core/eventBus';
import {InHost} from '@library/core/navigation/host.sample';
import {tapUnseen} from '@library/shared/ui/tapUnseen.sample';
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react';
import {type ReactNode, useState} from 'react';
import {beforeEach, expect, it, vi} from 'vitest';
import {answersTo} from '../../../api/answers.sample';
import {projectApi} from '../../../projects/api';
import {
  CUSTOMER_STATISTICS_DIMENSION_VAL,
  INDEX_FORMAT_TYPE,
  ISSUE_CHANNEL,
  ISSUE_STATUS,
  PROJECT_CATEGORY,
} from '../../../projects/constants';
import {getCustomerListRowKey, type ProjectCustomerRow} from '../../../projects/model/customerRow';
import type {ProjectIndexItem} from '../../../projects/model/indexes';
import {
  ProjectDetailContext,
  type ProjectDetailContextValue,
} from '../../../projects/model/ProjectDetailContext';
import type {ProjectIssue} from '../../../projects/record';
import {convertEnrollReq} from './enrol/enrolment';
import {CustomerDataTable} from './table/CustomerDataTable';
import type {RowKey} from './table/useSelectColumn';

const {RELATE_GROUP, GROUP, COMPANY, CUSTOMER, ACCOUNT} = CUSTOMER_STATISTICS_DIMENSION_VAL;

/**
 * `listSupportSort` makes the header pressable for sorting, and `rowKey` is what the request later
 * names as `orderByField`.
 */
const cost: ProjectIndexItem = {
  indexId: 101,
  indexKey: 'cost',
  name: '消耗',
  rowKey: '101',
  singleSubIndexType: 1,
  formatType: INDEX_FORMAT_TYPE.COUNT,
  listSupportSort: true,
  mainIndexConfig: {indexKey: 'cost', singleSubIndexConfig: [{subIndexType: 1, subIndexName: '本期'}]},
};

/**
 * An ongoing enrolment task unless `changes` says otherwise; the id is part of the name, so a test
 * can find the task by its text.
 */
const task = (assignedTaskId: number, changes: Partial<ProjectIssue> = {}): ProjectIssue => ({
  assignedTaskId,
  name: `任务${assignedTaskId}`,
  projectName: '激励赛',
  startDate: '05-01',
  endDate: '05-31',
  channel: ISSUE_CHANNEL.ENROLL,
  status: ISSUE_STATUS.DOING,
  ...changes,
});

/**
 * An accounts project by default. `changes` replaces whole fields, so a new `searchFilter` has to
 * be given complete.
 */
const project = (changes: Partial<ProjectDetailContextValue> = {}): ProjectDetailContextValue => ({
  detailInfo: {id: 9003, name: '激励赛', category: PROJECT_CATEGORY.STIMULATE, customerItemType: ACCOUNT},
  searchFilter: {projectId: 9003, customerItemType: ACCOUNT, departmentId: 12},
  issueList: [],
  doingShareIssue: [],
  doingFormIssue: [],
  ...changes,
});

/**
 * The returned function merges its changes into the first `value`, not into earlier changes, and
 * keeps the table mounted, so its state lives on while the context changes.
 */
const show = (value: ProjectDetailContextValue, children: ReactNode) => {
  const page = (shown: ProjectDetailContextValue) => (
    <InHost params={{}}>
      <ProjectDetailContext.Provider value={shown}>{children}</ProjectDetailContext.Provider>
    </InHost>
  );
  const {rerender} = render(page(value));
  return (changes: Partial<ProjectDetailContextValue>) => rerender(page({...value, ...changes}));
};

/**
 * Ids count up from `first`, so `rowsFrom(21, 1)` is the one row that follows a first page of 20.
 */
const rowsFrom = (first: number, count: number): ProjectCustomerRow[] =>
  Array.from({length: count}, (_, at) => ({accountId: first + at, accountName: `账户${first + at}`}));

const spyOnList = () => answersTo(projectApi.getCustomerListBaseProject);
let list: ReturnType<typeof spyOnList>;
// Set anew for each test, since each one queues answers of its own.
beforeEach(() => {
  list = spyOnList();
});

it('sorts on the back end, goes on in that order, and offers a retry where nothing came', async () => {
  // 20 rows of 21 leave one to load, which is what brings up "查看更多".
  list.mockResolvedValue({items: rowsFrom(1, 20), total: 21});
  show(project(), <CustomerDataTable selectIndexList={[cost]} />);
  await screen.findByText('账户1');
  // Presses the header and returns the order of the latest request, once the loading text is gone
  // and the rows are back.
  const orders = async () => {
    fireEvent.click(screen.getByText('消耗'));
    await waitFor(() => expect(screen.queryByText('加载中...')).toBeNull());
    await screen.findByText('账户1');
    return list.mock.lastCall?.[0]?.orderBy;
  };
  // Order 1 is descending, the first direction in `sortable`; the second press asks for 2,
  // ascending.
  expect(await orders()).toEqual({orderByField: '101', order: 1});
  expect(await orders()).toEqual({orderByField: '101', order: 2});

  list.mockResolvedValue({items: rowsFrom(21, 1), total: 21});
  fireEvent.click(screen.getByText('查看更多'));
  await screen.findByText('账户21');
  // The second page must repeat the order of the first, or rows could be missing or come twice.
  expect(list.mock.lastCall?.[0]).toMatchObject({pageNumber: 2, orderBy: {order: 2}});
  // Now 21 of 21 rows are there, so nothing is left to load.
  expect(screen.queryByText('查看更多')).toBeNull();

  // Fails just the next request, the one caused by the third press. The retry falls back to the
  // answer set before, which is why it shows "账户21".
  list.mockRejectedValueOnce(new Error('offline'));
  fireEvent.click(screen.getByText('消耗'));
  fireEvent.click(await screen.findByText('刷新'));
  await screen.findByText('账户21');
  // The third press has reached the empty direction, so the retry asks without an order.
  expect(list.mock.lastCall?.[0]?.orderBy).toBeUndefined();
});

it("doesn't keep yesterday's sums", async () => {
  // Replaces nothing but `Date`: the timers that `findByText` waits with must keep running.
  vi.useFakeTimers({now: new Date(2024, 4, 15, 15, 35), toFake: ['Date']});
  list.mockResolvedValueOnce({items: rowsFrom(1, 1), total: 1});
  show(project(), <CustomerDataTable selectIndexList={[]} />);
  await screen.findByText('账户1');
  list.mockResolvedValue({items: rowsFrom(2, 1), total: 1});
  // 17 hours later and on the next day; months count from 0, so 4 is May.
  vi.setSystemTime(new Date(2024, 4, 16, 8, 35));
  // Stands for the user coming back to the page, the moment at which the table loads again.
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
  await screen.findByText('账户2');
});

/**
 * Owns the chosen keys as a page would, and prints them in an `output`, which has the role
 * "status".
 */
function Choosing() {
  const [keys, setKeys] = useState<readonly RowKey[]>([]);
  return (
    <>
      <output>{keys.join()}</output>
      <CustomerDataTable selectIndexList={[]} selectedRowKeys={keys} onRowSelect={setKeys} />
    </>
  );
}

it('ticks rows and all that the filter finds, but none of a former filter', async () => {
  // The table has two rows while the filter finds three, so the third key can't come from the
  // loaded rows.
  list.mockResolvedValue({items: rowsFrom(1, 2), total: 3});
  const keys = answersTo(projectApi.getAllAccountId).mockResolvedValueOnce([1, 2, 3]);
  const searchFilter = {...project().searchFilter, displayCustomerType: 2, todayRewardProbability: 1};
  const change = show(project({searchFilter}), <Choosing />);
  await screen.findByText('账户1');
  const chosen = () => screen.getByRole('status').textContent;

  const [first] = screen.getAllByLabelText('选择');
  fireEvent.click(first as HTMLElement);
  expect(chosen()).toBe('1');
  // The two quick presses must end in a single request for the keys, as checked below.
  fireEvent.click(screen.getByLabelText('全选'));
  fireEvent.click(screen.getByLabelText('全选'));
  await screen.findByText('已选择所有账户，共3个');
  // The request carries the whole filter, including the customer type and today's probability, so
  // the keys match what the table was asked for.
  expect(keys).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({filter: searchFilter}));
  expect(chosen()).toBe('1,2,3');
  // With everything chosen, the same box clears the choice.
  fireEvent.click(screen.getByLabelText('全选'));
  expect(chosen()).toBe('');

  // Holds the answer back until `reply` is called, so that the filter can change while the keys
  // are still on their way.
  let reply: (keys: number[]) => void = () => {};
  keys.mockReturnValueOnce(new Promise(resolve => (reply = resolve)));
  fireEvent.click(screen.getByLabelText('全选'));
  await screen.findByText('加载中...');
  change({searchFilter: {...searchFilter, departmentId: 13}});
  // These keys belong to the former department, and choosing them would tick accounts that the new
  // filter may not find.
  await act(async () => reply([1, 2, 3]));
  expect(chosen()).toBe('');
  // The dropped answer must not block the box: a new press works under the new filter.
  keys.mockResolvedValueOnce([4, 5, 6]);
  fireEvent.click(screen.getByLabelText('全选'));
  await waitFor(() => expect(chosen()).toBe('4,5,6'));
  // Otherwise the next test would count this request.
  await waitFor(() => expect(list).toHaveBeenCalledTimes(2));
});

it('enrols one account together with what goes with it, and loads the table anew on leaving', async () => {
  // Can't be cancelled, which matters once the account is enrolled.
  const own = task(7003, {canCancelEnroll: false});
  list.mockResolvedValue({items: rowsFrom(70001, 2), total: 2});
  // Mixes in a task of another channel and a second enrolment task; the request below must still
  // name 7003, the project's own.
  answersTo(projectApi.getIssueListBaseEntity).mockResolvedValue([
    task(1, {channel: 4}),
    own,
    task(2),
  ] as never);
  // One is done and can't be chosen, two are ongoing.
  const others = [task(7004), task(7005, {status: ISSUE_STATUS.DONE}), task(7006)];
  answersTo(projectApi.getRelateIssueList)
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue(others);
  const enroll = answersTo(projectApi.enroll).mockResolvedValue(null);
  const cancel = answersTo(projectApi.cancelEnroll);
  show(project({enrollIssue: own}), <CustomerDataTable selectIndexList={[]} />);
  // `at` is the place of the row, as each row has a button with this label.
  const openTasks = async (at: number) =>
    fireEvent.click((await screen.findAllByLabelText('更多操作'))[at] as HTMLElement);
  await openTasks(0);
  fireEvent.click(await screen.findByText('报名'));
  await screen.findByText('相关活动加载失败');
  // Without the related tasks the user can't decide what to enrol in, so nothing may be sent yet.
  expect(enroll).not.toHaveBeenCalled();

  const over = () => screen.findByText('激励赛-任务7005(05-01 ~ 05-31)');
  await tapUnseen(
    () => {
      fireEvent.click(screen.getByText('重试'));
      return over();
    },
    () => screen.getByText('确认'),
  );
  // Pressing the finished task gives a hint and leaves the choice as it was.
  fireEvent.click(await over());
  await screen.findByText('只可选择进行中的任务');
  // Ongoing tasks start out ticked, so this press takes 7006 out and leaves 7004.
  fireEvent.click(screen.getByText('激励赛-任务7006(05-01 ~ 05-31)'));
  screen.getByText(/^相关客户被推荐同步报名其他活动/);
  fireEvent.click(screen.getByText('确认'));
  await screen.findByText('正在同步你的报名请求，预计1~3分钟完成');
  // The project's own task goes first, then the related one that is still ticked; the account is
  // that of the first row.
  expect(enroll).toHaveBeenCalledExactlyOnceWith({
    assignedTaskIds: [7003, 7004],
    customerItemType: ACCOUNT,
    accountIds: [70001],
  });

  // A cancel button has taken the place of "报名", but `canCancelEnroll: false` stops the press
  // before any request.
  fireEvent.click(await screen.findByText('取消报名'));
  await screen.findByText('当前活动不可取消报名');
  expect(cancel).not.toHaveBeenCalled();

  // The table keeps its rows while the sheet is open, and asks again when it closes.
  expect(list).toHaveBeenCalledOnce();
  fireEvent.click(screen.getByText('关闭'));
  await waitFor(() => expect(list).toHaveBeenCalledTimes(2));

  // `finish: true` marks the task as enrolled, so the second row offers to cancel right away.
  answersTo(projectApi.getIssueListBaseEntity).mockResolvedValue([{...own, finish: true}]);
  await openTasks(1);
  await screen.findByText('任务7003');
  screen.getByText('取消报名');
});

it('offers the companies of the group that was pressed, also of the second one', async () => {
  // Answers two kinds of request: without group names it lists the groups, with one it lists the
  // company of that group.
  list.mockImplementation(async ({filter}: any) => {
    const [group] = filter.groupNameList ?? [];
    const names = ['晨光集团', '味来集团'];
    // The id follows the place in `names`: "味来集团" is at 1 and gets company 2, so the ids tell the
    // groups apart.
    return group
      ? {items: [{companyId: names.indexOf(group) + 1, companyName: `${group}的公司`}], total: 1}
      : {items: names.map(groupName => ({groupName})), total: 2};
  });
  const searchFilter = {projectId: 9003, customerItemType: GROUP, departmentId: 12};
  show(project({searchFilter}), <CustomerDataTable selectIndexList={[]} />);
  fireEvent.click(await screen.findByText('晨光集团'));
  await screen.findByText('晨光集团的公司');
  fireEvent.click(screen.getByText('关闭'));
  fireEvent.click(screen.getByText('味来集团'));
  const company = await screen.findByText('味来集团的公司');
  // The sheet must not show the companies of the group opened before.
  expect(screen.queryByText('晨光集团的公司')).toBeNull();
  const open = vi.spyOn(appEventBus, 'appNavigate').mockReturnValue();
  fireEvent.click(company);
  // Company 2 proves that the press led to the second group's company.
  expect(open.mock.calls).toMatchObject([
    [{appKey: 'ka', routeName: 'CompanyDetails', params: {company_id: 2}}],
  ]);
});

it('makes a link of its own for each share of an activity', async () => {
  const group = {relationGroupId: 8801, relationGroupName: '晨光关联组', metricDataList: []};
  // Rows of an incentive project come from a request of their own, not from `list`.
  answersTo(projectApi.getIncentiveCustomerList).mockResolvedValue({items: [group], total: 1});
  // The first answer lacks a token and the later ones have it, so the first attempt to copy has to
  // fail.
  const token = answersTo(projectApi.getIncentiveShareToken).mockResolvedValueOnce({});
  token.mockResolvedValue({shareToken: 'a+b=8801'});
  // Awaits the text, as it may be a promise; if that rejects, the copying fails with it.
  const copied = vi.spyOn(Clipboard, 'setString').mockImplementation(async text => void (await text));
  const sent = vi.spyOn(Share, 'share').mockReturnValue();
  const activityProjectInfoVo = {
    activityGroupName: '618大促激励',
    posterUri: 'https://pages.example/poster.png',
  };
  show(
    project({
      detailInfo: {
        id: 9004,
        name: '冲量（内部）',
        category: PROJECT_CATEGORY.INCENTIVE,
        customerItemType: RELATE_GROUP,
        activityProjectInfoVo,
      },
      searchFilter: {projectId: 9004, customerItemType: RELATE_GROUP, departmentId: 12},
    }),
    <CustomerDataTable selectIndexList={[]} />,
  );
  answersTo(projectApi.getIssueListBaseEntity).mockResolvedValue([
    task(1),
    task(2, {channel: ISSUE_CHANNEL.INCENTIVE_SHARE}),
  ] as never);
  fireEvent.click(await screen.findByLabelText('更多操作'));
  await screen.findByText('任务2');
  // The row itself has a button "分享" too, so the one in the sheet is the second.
  fireEvent.click(screen.getAllByText('分享')[1] as HTMLElement);
  const copy = await screen.findByText('复制链接');
  fireEvent.click(copy);
  await screen.findByText('分享链接生成失败, 请重试~');
  fireEvent.click(copy);
  await screen.findByText('复制链接成功~');
  // The token is encoded: "+" becomes %2B and "=" becomes %3D. A bare "+" in a query would be read
  // as a space.
  expect(await copied.mock.lastCall?.[0]).toMatch(/\/incentive\/activity\?token=a%2Bb%3D8801$/);
  // One request per press: the failed attempt isn't reused, nor does a press ask twice.
  expect(token).toHaveBeenCalledTimes(2);

  // Customers know the activity by another name than salespeople.
  fireEvent.click(screen.getByText('微信好友'));
  const {posterUri} = activityProjectInfoVo;
  const message = {
    mode: 'WebPage',
    type: 'weixin',
    title: '618大促激励',
    text: '点击查看活动介绍和参与情况',
    url: expect.stringMatching(/\?token=a%2Bb%3D8801$/),
    image: posterUri,
    thumbImage: posterUri,
  };
  // The link is fetched before the message is sent, hence the wait.
  await waitFor(() => expect(sent.mock.calls).toEqual([[message]]));
  // The token is bound to both the project and the relation group whose row was pressed.
  expect(token).toHaveBeenLastCalledWith({projectId: 9004, relationGroupId: 8801});
});

// The granularity decides which field carries the chosen keys. Groups and relation groups have
// none, so their request names just the tasks and the granularity.
it.each([
  [ACCOUNT, 'accountId', {accountIds: [1]}],
  [CUSTOMER, 'customerId', {customerIds: [1]}],
  [COMPANY, 'companyId', {companyIds: [1]}],
  [GROUP, 'groupName', {}],
  [RELATE_GROUP, 'relationGroupId', {}],
])('names whom it enrols, by granularity %s', (customerItemType, key, ids) => {
  expect(getCustomerListRowKey(customerItemType)).toBe(key);
  const request = convertEnrollReq({assignedTaskIds: [7], selectedRowKeys: [1], customerItemType});
  expect(request).toEqual({assignedTaskIds: [7], customerItemType, ...ids});
});
