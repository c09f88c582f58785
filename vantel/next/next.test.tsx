import {act, fireEvent, render, screen} from '@testing-library/react';
import {
  Avatar,
  Button,
  CalendarCore,
  Drawer,
  Provider,
  purpleTheme,
  Rate,
  RefreshList,
  Search,
  Tabs,
  Text,
  Toast,
  WithTheme,
} from '@norrvik-tesk/vantel';
import {PortalEvent, Provider as HostProvider, Tabs as FirstTabs} from 'vantel';
import {expect, it, vi} from 'vitest';

it.each([
  [undefined, {color_brand_primary: '#4C2FFB', color_primary_active: '#2A05FA', color_bg_mask: '#1A1A1B80'}],
  ['green', purpleTheme],
  ['blue', {primary_6: '#3693FF', color_primary_light: '#EBF4FF', color_danger_light: '#FEECEC'}],
  [{color_brand_primary: '#3693FF'}, {...purpleTheme, color_brand_primary: '#3693FF'}],
])('makes of the theme %o the tokens of the second version', (choice, tokens) => {
  const seen = vi.fn(() => null);
  render(
    <Provider theme={choice}>
      <WithTheme themeStyles={all => all}>{seen}</WithTheme>
    </Provider>,
  );
  expect(seen).toHaveBeenLastCalledWith(expect.objectContaining(tokens));
});

it("shows its overlays in the host's layer, and opens none of its own", () => {
  const {container} = render(
    <HostProvider>
      <Provider proxyPortalInstance={PortalEvent.instance}>
        <p>card</p>
        <Drawer fullScreen visible>
          <Text>筛选</Text>
        </Drawer>
      </Provider>
    </HostProvider>,
  );
  act(() => void Toast.show('已保存'));
  const layer = container.firstElementChild;
  expect(screen.getByText('card').parentElement).toBe(layer);
  for (const text of ['筛选', '已保存']) expect(layer?.contains(screen.getByText(text))).toBe(true);
});

it('names its parts for a style sheet, beside the names that their owner gives', () => {
  const {container} = render(<Button title="确定" className="own" />);
  expect(container.querySelector('.vantel-button.own .vantel-button-text')?.textContent).toBe('确定');
});

it('tells both owners of a button, and takes a title before the children', () => {
  const told: string[] = [];
  render(
    <Button title="确定" onClick={() => told.push('click')} onPress={() => told.push('press')}>
      取消
    </Button>,
  );
  fireEvent.click(screen.getByText('确定'));
  expect(told).toEqual(['press', 'click']);
  expect(screen.queryByText('取消')).toBeNull();
});

it.each([
  [{size: 40, type: 'round'}, '40px', '4px'],
  [{size: 40, type: 'circle'}, '40px', '20px'],
  [{size: 'xs'}, '32px', '16px'],
  [{size: 'xs', type: 'square'}, '32px', '4px'],
] as const)('draws the avatar %o %s wide with corners of %s', (props, width, radius) => {
  const {container} = render(<Avatar {...props} />);
  const {width: drawn, borderTopLeftRadius} = getComputedStyle(container.firstElementChild as Element);
  expect([drawn, borderTopLeftRadius]).toEqual([width, radius]);
});

it('offers every quick range, and marks none once its owner says so', () => {
  const year = {label: '今年', value: 'year', dates: [new Date(2024, 0, 1), new Date(2024, 11, 31)]};
  const ranges = ['today', 'week', 'month', 'lastMonth', 'bimonthly', year] as const;
  const isMarked = () => screen.getByText('今年').closest('[aria-pressed=true]') !== null;
  const {rerender} = render(<CalendarCore value={[]} quickSelect={ranges} quickValue="year" />);
  expect(isMarked()).toBe(true);
  rerender(<CalendarCore value={[]} quickSelect={ranges} quickValue="" />);
  expect(isMarked()).toBe(false);
});

it('tells the owner of a list how each request has ended, with the limit that he gives', async () => {
  const told = vi.fn();
  const onFetch = vi
    .fn()
    .mockRejectedValueOnce({message: '查询超时'})
    .mockResolvedValueOnce({data: [{key: 1}]});
  render(
    <RefreshList
      onFetch={onFetch}
      pagination={{initialLimit: 20, limit: 30}}
      renderItem={() => <Text>客户</Text>}
      onFetchSuccess={() => told('success')}
      onFetchFail={error => told(error)}
    />,
  );
  await screen.findByText('查询超时');
  fireEvent.click(screen.getByText('刷新'));
  await screen.findByText('客户');
  expect(told.mock.calls).toEqual([[{message: '查询超时'}], ['success']]);
  const first = {page: 1, limit: 30};
  expect(onFetch.mock.calls.map(([asked]) => asked)).toEqual([first, first]);
});

it('loads a list that began without its first page once the user scrolls on', async () => {
  const onFetch = vi.fn().mockResolvedValue({data: [{key: 1, value: '晨光面馆'}]});
  render(<RefreshList isInitialFetch={false} onFetch={onFetch} />);
  const empty = screen.getByText('暂无数据');
  expect(onFetch).not.toHaveBeenCalled();
  fireEvent.touchStart(empty, {touches: [{pageY: 300}]});
  fireEvent.touchMove(empty, {touches: [{pageY: 250}]});
  await screen.findByText('晨光面馆');
  expect(onFetch.mock.calls.map(([asked]) => asked)).toEqual([{page: 1, limit: 20}]);
});

it('shows in a search what its owner says, and reports every letter as it was typed', () => {
  const told = vi.fn();
  const {rerender} = render(<Search placeholder="搜索" value="晨光" onChange={told} />);
  const field = screen.getByPlaceholderText<HTMLInputElement>('搜索');
  fireEvent.change(field, {target: {value: '晨光 '}});
  expect([told.mock.lastCall, field.value]).toEqual([['晨光 '], '晨光']);
  rerender(<Search placeholder="搜索" onChange={told} />);
  expect(field.value).toBe('晨光 ');
  fireEvent.click(screen.getByLabelText('清除'));
  expect([told.mock.lastCall, field.value]).toEqual([[''], '']);
});

it('reports a rating only when it is tapped, and begins with the default where there is none', () => {
  const told = vi.fn();
  render(<Rate value={0} defaultValue={3} onChange={told} />);
  expect(told).not.toHaveBeenCalled();
  const stars = screen.getAllByRole('button');
  for (const star of [2, 4]) fireEvent.click(stars[star] as HTMLElement);
  expect(told.mock.calls).toEqual([
    [0, 0],
    [5, 100],
  ]);
});

it.each([
  ['first', FirstTabs],
  ['second', Tabs],
])('keeps the focus from pages beside the open one that no finger reaches, in the %s version', (_, Pages) => {
  const data = ['a', 'b'].map(title => ({title, screen: <input aria-label={title} />}));
  render(<Pages useGesture={false} data={data} />);
  const isKept = ['a', 'b'].map(label => screen.getByLabelText(label).closest('[inert]') !== null);
  expect(isKept).toEqual([false, true]);
});
