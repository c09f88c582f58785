import {InHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, isInaccessible, render, screen, waitFor, within} from '@testing-library/react';
import type {ReactNode} from 'react';
import {Toast} from 'vantel';
import {beforeEach, expect, it, vi} from 'vitest';
import {answersTo} from '../../api/answers.sample';
import {gateway} from '../../api/gateway';
import {CommonContext} from '../../app/CommonContext';
import {DailyReportReceiver} from '../../pages/DailyReportReceiver/DailyReportReceiver';
import {dailyReportApi} from '../api';
import {noReceivers} from '../model/receivers';
import type {DailyReportReceivers} from '../model/types';
import {ReceiverField} from './ReceiverField';
import {combineReceiver, tidy, withFound, withoutPerson} from './selection';

const person = (employeeId: number | string) => ({employeeId, employeeName: `员工${employeeId}`});
const people = (count: number, first = 1) => Array.from({length: count}, (_, at) => person(first + at));
const team = (deptId: number, ...members: number[]) => ({
  deptId,
  deptName: `部门${deptId}`,
  employeeInfos: members.map(person),
});
const idsOf = (list: readonly {employeeId: number | string}[]) => list.map(({employeeId}) => employeeId);

const seller = {isFrontLine: true, isFrontLineLeader: false};
const manager = {isFrontLine: false, isFrontLineLeader: false};

it('counts everybody once, and only in the lists that the user has', () => {
  const receivers: DailyReportReceivers = {
    sendInEmployee: [person(1)],
    copyInEmployee: [person(2), person('1')],
    sameDeptEmployee: [person(3)],
    sameLevelLeader: [person(4)],
    collaborativeTeam: [team(9, 3, 5)],
  };
  expect(idsOf(combineReceiver(receivers, seller))).toEqual([1, 2, 3, 5]);
  expect(idsOf(combineReceiver(receivers, manager))).toEqual([1, 2, 3, 4]);
  expect(combineReceiver(receivers, seller)[0]).toMatchObject({disabled: true});
  // Who is in another list is none of the others.
  expect(tidy({...receivers, copyInEmployee: people(5)}, seller)).toEqual({
    ...receivers,
    copyInEmployee: [person(2), person(4)],
  });
  expect(withoutPerson(person(9))(receivers)).toEqual(receivers);
});

it('puts whoever is found into the list that he belongs to, and takes him off all of them', () => {
  const candidates = {team: [person(1)], teams: [team(9, 2, 3)], leaders: [person(4)]};
  const chosen = [1, 2, 3, 4, 5, 6].reduce(
    (receivers, id) => withFound(person(String(id)), candidates)(receivers),
    noReceivers,
  );
  expect(chosen).toEqual({
    sendInEmployee: [],
    sameDeptEmployee: [person(1)],
    collaborativeTeam: [team(9, 2, 3)],
    sameLevelLeader: [person(4)],
    copyInEmployee: [person('5'), person('6')],
  });
  const left = [1, 2, 3, 4, 5, 6].reduce((receivers, id) => withoutPerson(person(id))(receivers), chosen);
  expect(tidy(left, seller)).toEqual(noReceivers);
});

const asSeller = (
  children: ReactNode,
  params: object = {},
  auth_employee: object = {is_front_line: true},
) => (
  <InHost params={params}>
    <CommonContext value={{userInfo: {auth_employee}} as never}>{children}</CommonContext>
  </InHost>
);

beforeEach(() => {
  const nobody: never[] = [];
  answersTo(dailyReportApi.getTeamEmployeeList).mockResolvedValue(nobody);
  answersTo(dailyReportApi.getCooperateTeamEmployeeList).mockResolvedValue(nobody);
  answersTo(dailyReportApi.getLevelDepartmentLeader).mockResolvedValue(nobody);
});

it('shows up to six people, of more the first five and how many others there are', () => {
  const value = {...noReceivers, sameDeptEmployee: people(7), copyInEmployee: people(2)};
  render(asSeller(<ReceiverField value={value} onChange={vi.fn()} navigateNext={vi.fn()} />));
  const row = (title: string) => within(screen.getByText(title).parentElement as HTMLElement);
  expect(row('本团队成员').getByText('2')).toBeTruthy();
  expect(row('其他').getByText('员工2')).toBeTruthy();
  expect(row('协同团队成员').getByText('请选择')).toBeTruthy();
  expect(screen.queryByText('同级团队负责人')).toBeNull();
});

it('leads from each group of receivers to its own tab, which counts them', () => {
  const teamLeader = {is_front_line: false, is_front_line_leader: true};
  const value: DailyReportReceivers = {
    sendInEmployee: [],
    sameDeptEmployee: people(1),
    collaborativeTeam: [team(8, 11), team(9, 12)],
    sameLevelLeader: people(3, 21),
    copyInEmployee: [],
  };
  const open = vi.fn();
  const rows = render(
    asSeller(<ReceiverField value={value} onChange={vi.fn()} navigateNext={open} />, {}, teamLeader),
  );
  for (const title of ['本团队成员', '协同团队成员', '同级团队负责人', '其他'])
    fireEvent.click(screen.getByText(title));
  expect(open.mock.calls.map(([{params}]) => params.receiverType)).toEqual([2, 3, 4, 1]);
  expect(rows.container.textContent).toContain('协同团队成员部门8部门9同级团队负责人');
  rows.unmount();

  render(asSeller(<DailyReportReceiver />, {receiverType: 3, receiver: value}, teamLeader));
  const tabs = [...document.querySelectorAll('[role=tab]')];
  expect(tabs.map(({textContent}) => textContent)).toEqual([
    '全部(6)',
    '我的团队(1)',
    '协同团队(2)',
    '同级团队负责人(3)',
  ]);
  expect(tabs.findIndex(tab => tab.getAttribute('aria-selected') === 'true')).toBe(2);
});

// Draws more than 200 people.
const long = {timeout: 60_000};
it(
  'refuses the 101st, lets who has more take people off, and changes nothing before it is confirmed',
  long,
  async () => {
    const told = vi.spyOn(Toast, 'info').mockReturnValue(1);
    const callback = vi.fn();
    const sameDeptEmployee = people(101);
    answersTo(dailyReportApi.getTeamEmployeeList).mockResolvedValue(people(103));
    const params = {receiverType: '2', receiver: {...noReceivers, sameDeptEmployee}, callback};
    render(asSeller(<DailyReportReceiver />, params));
    // By role it would take seconds: that names all others, too. The tabs behind this one have the same people.
    const row = (id: number) =>
      waitFor(() => {
        const [shown] = screen.getAllByLabelText(`员工${id}`).filter(found => !isInaccessible(found));
        if (shown?.role !== 'checkbox') throw new Error(`员工${id} can't be ticked`);
        return shown;
      });
    await waitFor(() => expect(screen.getByText('我的团队(101)')).toBeTruthy());
    expect(document.querySelector('[role=tablist]')?.textContent).toBe('全部(101)我的团队(101)协同团队');
    fireEvent.click(await row(1));
    expect(screen.getByText('我的团队(100)')).toBeTruthy();
    fireEvent.click(await row(1));
    expect(told).toHaveBeenCalledExactlyOnceWith('已达到收件人100的上限, 请重新选择');
    expect((await row(1)).getAttribute('aria-checked')).toBe('false');
    const marks = [await row(1), await row(2)].map(one => one.querySelector('svg')?.dataset['icon']);
    expect(marks).toEqual(['circle-outline', 'check-filled']);
    expect(callback).not.toHaveBeenCalled();
    fireEvent.click(screen.getByText('确定'));
    expect(callback.mock.calls[0]?.[0].sameDeptEmployee).toHaveLength(100);
  },
);

it('looks for people after a pause, and shows who was asked for last', async () => {
  vi.useFakeTimers();
  const answers: ((items: object[]) => void)[] = [];
  const search = vi
    .spyOn(gateway, 'send')
    .mockImplementation(
      () => new Promise(resolve => answers.push(items => resolve({code: 200, data: {items}} as never))),
    );
  render(asSeller(<DailyReportReceiver />));
  const type = async (value: string, pause = 300) => {
    fireEvent.change(screen.getByPlaceholderText('请输入员工姓名搜索'), {target: {value}});
    await act(() => vi.advanceTimersByTimeAsync(pause));
  };
  await type('陈', 100);
  await type('陈晨');
  await type('林青');
  expect(search).toHaveBeenCalledTimes(2);
  await act(async () => answers[1]?.([{employee_id: 21, employee_name: '林青', department_name: '美妆组'}]));
  await act(async () => answers[0]?.([{employee_id: 12, employee_name: '陈晨'}]));
  expect(screen.getAllByRole('checkbox').map(({textContent}) => textContent)).toEqual(['林青美妆组']);
});
