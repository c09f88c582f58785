import {Clipboard} from '@library/common/nativeServices';
import {getCurrentRouteName, type NavState, usePageNavigation} from '@library/core/navigation';
import {startHost} from '@library/core/navigation/host.sample';
import {BackendFailure} from '@library/shared/http';
import {startMicroApp} from '@library/shared/microApp';
import {act, fireEvent, screen, waitFor} from '@testing-library/react';
import {useState} from 'react';
import {beforeEach, expect, it, vi} from 'vitest';
import type {ShareCustomer} from '../api';
import {learning, portal} from '../api/client';
import {learningMaterial} from '../material.sample';
import {ContentSearch} from './ContentSearch/ContentSearch';
import {CustomerSearch} from './CustomerSearch/CustomerSearch';
import {CustomerSelectList} from './CustomerSelectList/CustomerSelectList';
import {MaterialsSearch} from './MaterialsSearch/MaterialsSearch';

/** A page that wants to know a customer. */
function AllTopics() {
  const [customer, setCustomer] = useState<ShareCustomer>();
  const {navigateNext} = usePageNavigation<'marketing_service'>();
  const ask = () => navigateNext({routeName: 'CustomerSelectList', params: {onSelect: setCustomer}});
  return <button onClick={ask}>客户：{customer?.customerName}</button>;
}

type Asked = {path: string; fields: Record<string, unknown>};
type Answer = {data: unknown; total?: number};
const answers = vi.fn<(asked: Asked) => Promise<Answer> | Answer>();

beforeEach(() => {
  answers.mockReset();
  vi.spyOn(learning, 'send').mockImplementation(async ({path}, fields) => {
    const answer = await answers({path, fields: fields as Asked['fields']});
    return {code: 1, ...answer} as never;
  });
});

async function open(routeName: string) {
  startMicroApp({
    appKey: 'marketing_service',
    routes: {AllTopics, ContentSearch, CustomerSearch, CustomerSelectList, MaterialsSearch},
  });
  const {openApp, host} = startHost({MyPage: () => null});
  await openApp('marketing_service', routeName);
  return () => getCurrentRouteName((host.getState() as {nav: NavState}).nav);
}

async function search(placeholder: string, text: string) {
  const field = screen.getAllByPlaceholderText(placeholder).at(-1) as HTMLElement;
  fireEvent.change(field, {target: {value: text}});
  await act(async () => void fireEvent.keyDown(field, {key: 'Enter'}));
}

it('shows what was found for the latest keyword, nothing after the cross, and a way to try again', async () => {
  const late: (() => void)[] = [];
  const noRights = {status: 200, statusText: 'OK', headers: {}, data: {code: -101}};
  answers.mockImplementation(async ({fields}) => {
    if (fields['menuCode'] !== 'menu.discover1.yxbd') {
      throw new BackendFailure('refused', '权限校验失败', {response: noRights});
    }
    if (fields['keyword'] === '远山') throw new BackendFailure('offline', '网络异常');
    await new Promise<void>(resolve => late.push(resolve));
    return {data: [learningMaterial({title: `${String(fields['keyword'])}素材`})]};
  });
  const answerAll = () => act(async () => late.splice(0).forEach(answer => answer()));
  await open('ContentSearch');

  await search('请输入', '晨光');
  await search('请输入', ' 复盘 ');
  await answerAll();
  await screen.findByText('复盘素材');
  expect(screen.queryByText('晨光素材')).toBeNull();
  expect(screen.queryByText('Pellumo课堂')).toBeNull();

  await search('请输入', '远山');
  await screen.findByText('获取数据失败');
  expect(screen.queryByText('复盘素材')).toBeNull();
  const before = answers.mock.calls.length;
  fireEvent.click(screen.getByText('刷新'));
  await waitFor(() => expect(answers.mock.calls.length).toBeGreaterThan(before));

  await search('请输入', '晨光');
  fireEvent.click(screen.getByLabelText('清除'));
  await answerAll();
  const words = await screen.findAllByText(/^(晨光|远山|复盘)$/);
  expect(words.map(({textContent}) => textContent)).toEqual(['晨光', '远山', '复盘']);
  const field = screen.getByPlaceholderText('请输入');
  expect(field).toHaveProperty('value', '');
  fireEvent.click(words[2]!);
  expect(field).toHaveProperty('value', '复盘');
});

it('hands a customer to the page that asked, and closes no page more for a second tap', async () => {
  const customers = [{id: 60005, customerName: '美妆客户05', status: '审批通过', subName: '美妆组'}];
  const ask = vi.spyOn(portal, 'send').mockResolvedValue({code: 0, data: {items: customers, total: 1}});
  const pageInFront = await open('AllTopics');
  const pickTwice = async () => {
    const row = (await screen.findAllByText('美妆客户05')).at(-1) as HTMLElement;
    fireEvent.click(row);
    fireEvent.click(row);
  };

  fireEvent.click(screen.getByText('客户：'));
  await screen.findByText('客户总计 1 个');
  expect(document.body.textContent).toContain('美妆客户05审批通过客户ID：60005品牌事业部：美妆组');
  vi.spyOn(Clipboard, 'setString').mockRejectedValueOnce(new Error('closed')).mockResolvedValueOnce();
  fireEvent.click(screen.getByText('60005'));
  await screen.findByText('复制失败请重试');
  fireEvent.click(screen.getByText('60005'));
  await screen.findByText('已复制客户ID');
  expect(pageInFront()).toBe('CustomerSelectList');
  await pickTwice();
  await screen.findByText('客户：美妆客户05');
  expect(pageInFront()).toBe('AllTopics');

  fireEvent.click(screen.getByText('客户：美妆客户05'));
  fireEvent.click((await screen.findAllByRole('button', {name: '搜索'})).at(-1) as HTMLElement);
  await search('搜索我的客户', '60005 ');
  expect(ask.mock.lastCall?.[1]).toMatchObject({keyword: '60005', page: 1});
  fireEvent.click(screen.getByLabelText('清除'));
  await screen.findByText('最近搜索');
  await search('搜索我的客户', '60005');
  await pickTwice();
  expect(pageInFront()).toBe('AllTopics');
});

it('lists a category without its tags when those fail, and tells an empty list from a failed one', async () => {
  let isOffline = true;
  answers.mockImplementation(({path, fields}) => {
    const isOfTags = path.includes('category');
    if (!isOfTags && fields['firstCategoryType'] !== 1) return {data: []};
    if (isOffline) throw new Error('offline');
    if (isOfTags) return {data: [{id: 1, secondaryCategoryName: '投放技巧'}]};
    return {data: [learningMaterial({keywords: ['大促', '预算']})]};
  });
  await open('MaterialsSearch');
  await search('请输入', '晨光');
  await screen.findByText('加载失败，请检查您的网络');
  expect(screen.getAllByText('无更多素材')).toHaveLength(5);
  isOffline = false;
  fireEvent.click(screen.getByText('刷新'));
  await screen.findByText('晨光美妆投放复盘');
  await screen.findByText('投放技巧');
  expect(screen.getAllByText('全部')).toHaveLength(6);

  fireEvent.click(screen.getByLabelText('全部标签晨光美妆投放复盘'));
  const sheet = (await screen.findByText('文件标签')).closest('[role="dialog"]');
  expect(sheet?.textContent).toContain('大促预算');
});

it('finds below each category its own materials, and tells how far a live lesson is', async () => {
  const lessons = [1, 2, 3, 4].map(liveStatus =>
    learningMaterial({
      id: liveStatus,
      type: 3,
      title: `直播${liveStatus}`,
      playInfos: [],
      liveInfo: {liveStatus},
    }),
  );
  answers.mockImplementation(({path, fields}) => {
    const category = fields['firstCategoryType'];
    if (path.includes('category')) return {data: []};
    return {data: category === 3 ? lessons : [learningMaterial({title: `类别${String(category)}`})]};
  });
  await open('MaterialsSearch');
  await search('请输入', '晨光');
  const found = await screen.findAllByText(/^(类别|直播)\d$/);
  const tabs = screen.getAllByRole('tab').map(tab => tab.textContent);
  expect(tabs).toEqual(['专题', '视频', '精品课', '图片', '直播课程', 'Murrow', '报告']);
  expect(found.map(title => title.parentElement?.textContent)).toEqual([
    '02:00类别1',
    '02:00类别6',
    '02:00类别2',
    '直播中直播1',
    '待开始直播2',
    '已结束直播3',
    '回放已生成直播4',
    '02:00类别4',
    '02:00类别5',
  ]);
});
