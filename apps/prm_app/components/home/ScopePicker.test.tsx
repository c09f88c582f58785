import {fireEvent, render, screen} from '@testing-library/react';
import {Provider} from '@norrvik-tesk/vantel';
import {expect, it, vi} from 'vitest';
import {channelMetricsApi, type DeptItem} from '../../api';
import {toNode} from './departments';
import {ScopePicker} from './ScopePicker';

it('asks for nobody below a salesperson, and chooses him', async () => {
  const person = (employeeId: number, employeeName: string): DeptItem => ({
    employeeId,
    employeeName,
    isEmployee: true,
    level: 2,
  });
  const people = [person(8, '冯佳'), person(9, '孙悦')];
  const ask = vi.spyOn(channelMetricsApi, 'getChildDept').mockResolvedValue(people);
  const roots = [toNode({departmentId: 1, departmentShowName: '渠道一部', hasChild: true, level: 1})];
  const onChosen = vi.fn();
  const logged = vi.spyOn(console, 'error');
  const value = [...roots, ...people.slice(0, 1).map(toNode)];
  render(<ScopePicker roots={roots} value={value} onChosen={onChosen} place={{cardCode: 'x'}} />, {
    wrapper: Provider,
  });
  fireEvent.click(screen.getByLabelText(/^部门选择/));
  fireEvent.click(await screen.findByText('孙悦'));
  fireEvent.click(screen.getByText('确定'));
  expect(onChosen.mock.lastCall?.[0]).toMatchObject([{value: 1}, {value: 9}]);
  expect(ask.mock.calls.map(([{deptId}]) => deptId)).toEqual([1]);
  expect(logged).not.toHaveBeenCalled();
});

it('does not choose the department above the chosen one while the tree is missing, and asks for it again', async () => {
  const ask = vi.spyOn(channelMetricsApi, 'getChildDept').mockRejectedValue(new Error('offline'));
  const child = {departmentId: 11, departmentShowName: '渠道一部', level: 2};
  const roots = [toNode({departmentId: 10, departmentShowName: '渠道业务部', hasChild: true, level: 1})];
  const onChosen = vi.fn();
  const value = [...roots, toNode(child)];
  render(<ScopePicker roots={roots} value={value} onChosen={onChosen} place={{cardCode: 'x'}} />, {
    wrapper: Provider,
  });
  await vi.waitFor(() => expect(ask).toHaveBeenCalledTimes(1));
  fireEvent.click(screen.getByLabelText(/^部门选择/));
  fireEvent.click(await screen.findByText('确定'));
  await vi.waitFor(() => expect(screen.queryByText('确定')).toBeNull());
  expect(onChosen).not.toHaveBeenCalled();

  ask.mockResolvedValue([child, {...child, departmentId: 12, departmentShowName: '渠道二部'}]);
  fireEvent.click(screen.getByLabelText(/^部门选择/));
  fireEvent.click(await screen.findByText('渠道二部'));
  fireEvent.click(screen.getByText('确定'));
  expect(onChosen.mock.lastCall?.[0]).toMatchObject([{value: 10}, {value: 12}]);
});

it('opens once the chosen department is in the tree, which would replace what was picked before', async () => {
  let arrive = (_people: readonly DeptItem[]) => {};
  vi.spyOn(channelMetricsApi, 'getChildDept').mockReturnValue(
    new Promise(resolve => {
      arrive = resolve;
    }),
  );
  const child = {departmentId: 11, departmentShowName: '渠道一部', level: 2};
  const roots = [toNode({departmentId: 10, departmentShowName: '渠道业务部', hasChild: true, level: 1})];
  render(
    <ScopePicker
      roots={roots}
      value={[...roots, toNode(child)]}
      onChosen={() => {}}
      place={{cardCode: 'x'}}
    />,
    {wrapper: Provider},
  );
  fireEvent.click(screen.getByLabelText(/^部门选择/));
  expect(screen.queryByText('确定')).toBeNull();
  arrive([child]);
  await screen.findByText('确定');
});
