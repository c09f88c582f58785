/*
 * Drives the cascader through the page as a user would, with clicks on texts and circles, and
 * checks what is shown and what onChange gets. Tests of the field go through the drawer and its 完成
 * button, while the bare core reports at each press. Expected lists of leaves follow the order of
 * the tree, not that of the presses.
 */
import {fireEvent, render, screen} from '@testing-library/react';
import {useState} from 'react';
import {expect, it, vi} from 'vitest';
import {Cascader, CascaderCore, type CascaderProps, Provider} from '..';
import {manyRegions, type Region, regions} from './regions.sample';

/**
 * getByText throws unless exactly one element has the text, so a press also checks that the text
 * stands there once.
 */
const press = (...texts: string[]) => texts.forEach(text => fireEvent.click(screen.getByText(text)));
const circle = (value: string) => screen.getByTestId(`cascader-circle-icon-${value}`);
const isTicked = (value: string) => circle(value).getAttribute('aria-checked') === 'true';
const field = (props: CascaderProps<Region, string>) => (
  <Provider>
    <Cascader placeholder="请选择" options={regions} {...props} />
  </Provider>
);

it('takes a path only when it ends at a leaf, and nothing that was not confirmed', () => {
  const onChange = vi.fn();
  render(field({onChange}));
  // The path ends at 杭州市, which has children, so 完成 has no handler yet.
  press('请选择', '浙江省', '杭州市', '完成');
  expect(onChange).not.toHaveBeenCalled();

  // Closing keeps the pick as a draft: the row still shows the placeholder, yet 完成 confirms 余杭区
  // after reopening, without another press on it.
  press('余杭区', '关闭');
  expect(screen.getByText('请选择')).toBeDefined();
  press('请选择', '完成');
  expect(screen.getByText('浙江省 / 杭州市 / 余杭区')).toBeDefined();
  expect(onChange.mock.calls).toEqual([
    [
      ['zj', 'hz', 'yh'],
      [regions[0], regions[0]?.children?.[0], {value: 'yh', label: '余杭区'}],
    ],
  ]);
});

it('finds the choice again in options that arrive later, however often the page draws itself', () => {
  const {rerender} = render(field({options: [], mode: 'multi-circle', defaultValue: ['xh', 'gone', 'ns']}));
  expect(screen.getByText('请选择')).toBeDefined();
  rerender(field({options: [...regions], mode: 'multi-circle', defaultValue: ['xh', 'gone', 'ns']}));
  fireEvent.click(screen.getByText('西湖区、南山区'));
  fireEvent.click(circle('yh'));
  rerender(field({options: [...regions], mode: 'multi-circle', defaultValue: ['xh', 'gone', 'ns']}));
  press('完成');
  // 余杭区 was ticked last but is listed second, as in the tree. The value gone has no node and is
  // neither named nor counted.
  expect(screen.getByText('西湖区、余杭区、南山区')).toBeDefined();
  expect(screen.getByText('等3项')).toBeDefined();
});

it('starts empty in a form whose field starts with an empty text', () => {
  render(field({value: '' as unknown as string[], mode: 'multi-number'}));
  expect(screen.getByText('请选择')).toBeDefined();
});

it('ticks ancestors with a leaf and descendants with a branch, and reports leaves', () => {
  const onChange = vi.fn();
  render(<CascaderCore mode="multi-circle" options={regions} useSelectAll onChange={onChange} />);
  const reported = () => onChange.mock.lastCall?.[0];
  fireEvent.click(circle('xh'));
  expect([isTicked('zj'), isTicked('hz'), isTicked('nb')]).toEqual([true, true, false]);
  expect(reported()).toEqual(['xh']);

  // One of three districts is ticked, so this press adds the other two instead of clearing the
  // column.
  fireEvent.click(screen.getByTestId('cascader-multi-circle-all-leaf'));
  expect(reported()).toEqual(['xh', 'yh', 'bj']);
  fireEvent.click(circle('gd'));
  expect(reported()).toEqual(['xh', 'yh', 'bj', 'th', 'yx', 'ns', 'ft']);
  fireEvent.click(circle('zj'));
  // The circle of 浙江省 has opened that branch, so 广东省 must be opened again before the circle of 广州市
  // is on the page.
  press('广东省');
  fireEvent.click(circle('gz'));
  expect(reported()).toEqual(['ns', 'ft']);
  fireEvent.click(circle('sz'));
  expect(reported()).toEqual([]);
  expect(isTicked('gd')).toBe(false);
});

it('counts the ticked leaves one level above, also those that are given', () => {
  function Page() {
    const [value, setValue] = useState(['xh', 'hs']);
    return (
      <CascaderCore mode="multi-number" options={regions} useSelectAll value={value} onChange={setValue} />
    );
  }
  render(<Page />);
  const count = (city: string) => screen.getByText(city).nextElementSibling?.textContent;
  expect([count('杭州市'), count('宁波市')]).toEqual(['1', '1']);
  press('余杭区');
  expect(count('杭州市')).toBe('2');
  press('全选（3）');
  expect(count('杭州市')).toBe('3');
  // All three are ticked now, so the same row clears them. A count of 0 draws no element, hence
  // the undefined.
  press('全选（3）');
  expect([count('杭州市'), count('宁波市')]).toEqual([undefined, '1']);
});

it('ticks a leaf that has no column of its own', () => {
  const onChange = vi.fn();
  const options = [...regions, {value: 'other', label: '其他', children: []}];
  render(<CascaderCore mode="multi-number" options={options} defaultValue={['xh']} onChange={onChange} />);
  // An empty list of children makes 其他 a leaf in the first column, so a press ticks it.
  press('其他');
  expect(onChange.mock.lastCall?.[0]).toEqual(['xh', 'other']);
  press('其他');
  expect(onChange.mock.lastCall?.[0]).toEqual(['xh']);
});

it('takes no node for a leaf whose children are still to be loaded', () => {
  const options = [{value: 'zj', label: '浙江省', isLeaf: false}];
  const onChange = vi.fn();
  const {rerender} = render(field({options, onChange}));
  press('请选择', '浙江省', '完成');
  expect(onChange).not.toHaveBeenCalled();
  // The draft ['zj'] outlives the change of options, and the drawer is still open because 完成 did
  // nothing.
  rerender(field({options: regions, onChange}));
  press('杭州市', '西湖区', '完成');
  expect(onChange.mock.lastCall?.[0]).toEqual(['zj', 'hz', 'xh']);
});

it('marks one node of each level, also where one below has the same value', () => {
  const options = [{value: 1, label: '销售中心', children: [{value: 1, label: '全部'}]}];
  // The path has one entry, so the second column has no open node, although its node has the value
  // 1, too.
  render(<CascaderCore options={options} value={[1]} />);
  const marks = screen.getAllByRole('button').map(row => row.ariaPressed);
  expect(marks).toEqual(['true', 'false']);
});

it('draws a few rows of thousands', () => {
  render(<CascaderCore mode="multi-circle" options={manyRegions(5000)} />);
  expect(screen.getAllByText(/^城市/).length).toBeLessThan(60);
});
