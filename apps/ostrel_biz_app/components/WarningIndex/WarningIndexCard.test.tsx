import appEventBus, {GOTO_SCHEMA} from '@library/core/eventBus';
import {InHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {Toast} from 'vantel';
import {expect, it, vi} from 'vitest';
import {tamskApi} from '../../api/operations';
import {warningApi} from '../../api/warnings';
import {WarningIndexCard} from './WarningIndexCard';

const link = 'pordex3711://customer';
const balance = {businessCode: 'balance', businessName: '余额预警', warningContent: '余额不足'};
const cost = {businessCode: 'cost', businessName: '消耗预警', warningContent: '消耗变化'};
const value = {warningIndexValue: 0.25, warningIndexValueType: 3};
const warnings = [balance, {...cost, ...value, mobileJumpUrl: link}, cost, balance].map((warning, at) => ({
  ...warning,
  warningCode: `W${at}`,
  ...(at < 3 && {warningTitle: `账户${at}`}),
}));

it('leads to the customers of its warnings, and hides the types that were ignored', async () => {
  vi.setSystemTime(new Date(2024, 4, 15, 15, 35));
  const user = {auth_employee: {employee_id: 9, is_front_line: true}};
  vi.spyOn(tamskApi.getSaleInfo.backend, 'send').mockResolvedValue({data: user} as never);
  const send = vi.spyOn(warningApi.getWarningIndexList.backend, 'send');
  send.mockResolvedValueOnce({data: warnings} as never);
  const opened = vi.fn();
  appEventBus.addEventListener(GOTO_SCHEMA, opened);
  render(<WarningIndexCard />, {wrapper: InHost});
  const first = '1余额预警账户0-余额不足2消耗预警账户1-消耗变化25%3消耗预警账户2-消耗变化';
  const card = await vi.waitFor(() => screen.getByTestId('预警指标'));
  expect(card.textContent).toBe(`预警指标忽略${first}`);
  fireEvent.click(screen.getByLabelText('展开预警'));
  expect(card.textContent).toBe(`预警指标忽略${first}4余额预警余额不足`);
  fireEvent.click(screen.getByLabelText('查看详情'));
  expect(opened.mock.calls).toEqual([[link]]);

  const press = (name: string) => fireEvent.click(screen.getByText(name));
  /** What is marked for the eye, and what for a screen reader. */
  const checked = () =>
    ['[aria-checked] [data-icon^="check"]', '[aria-checked="true"]'].map(mark =>
      Array.from(document.querySelectorAll(mark), one => one.closest('[aria-checked]')?.textContent),
    );
  const both = (...marked: readonly string[]) => [marked, marked];
  press('忽略');
  press('确认');
  expect(send).toHaveBeenCalledOnce();
  const types = document.querySelectorAll('[role="checkbox"]');
  expect(Array.from(types, ({textContent}) => textContent)).toEqual(['余额预警', '消耗预警']);
  for (const at of [0, 1, 1]) fireEvent.click(types[at] as Element);
  press('本月不再提醒（本月末23:59前）');
  expect(checked()).toEqual(both('余额预警', '本月不再提醒（本月末23:59前）'));

  const tell = vi.spyOn(Toast, 'error').mockReturnValue(0);
  send.mockRejectedValueOnce(new Error('offline')).mockResolvedValueOnce({data: null} as never);
  await act(async () => press('确认'));
  expect(tell).toHaveBeenCalledOnce();
  await act(async () => press('确认'));
  expect(card.textContent).toBe('预警指标忽略1消耗预警账户1-消耗变化25%2消耗预警账户2-消耗变化');
  const month = {blockEndTime: new Date(2024, 4, 31, 23, 59, 59, 999).getTime(), businessCode: ['balance']};
  expect(send.mock.lastCall?.[1]).toEqual(month);
  press('忽略');
  expect(checked()).toEqual(both('本周不再提醒（本周末23:59前）'));
});
