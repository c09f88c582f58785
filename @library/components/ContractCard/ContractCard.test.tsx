/*
 * Renders contract cards and checks what users read and what analytics gets. The first test
 * replaces the event collector and the clipboard with spies, so no real event is sent and nothing
 * is really copied. The others pass sparse records, which also shows that a card can be drawn from
 * little more than `contId`.
 */
import {VeskCollector} from '@library/common/analytics';
import {Clipboard} from '@library/common/nativeServices';
import {startHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {Provider} from 'vantel';
import {ContractCard} from '.';

const contract = {
  contId: 5,
  contName: '年度合同',
  serial: 'HT-5',
  contStatus: 8,
  contTypeName: '广告投放',
  startDate: '2024-01-01',
  endDate: '2024-12-31',
  createTime: '2023-12-20',
  approvalStatusName: '审批通过',
  stampStatusName: '盖章中',
  archiveStatusName: '未归档',
};

it('tells each time that its details are opened, and copies the number', async () => {
  const collect = vi.spyOn(VeskCollector, 'collectEvent').mockImplementation(() => undefined as never);
  const copy = vi.spyOn(Clipboard, 'setString').mockResolvedValue();
  render(
    <Provider>
      <ContractCard data={contract} />
    </Provider>,
  );
  screen.getByText('已到期');
  // Opening twice with a close between them must give two events, as closing sends none. The empty
  // `act` lets pending updates finish before the next click.
  for (const step of ['更多', '关闭', '更多']) {
    fireEvent.click(screen.getByText(step));
    await act(async () => {});
  }
  // `textContent` joins the fields without gaps, so this also fixes their order.
  expect(document.body.textContent).toContain(
    '年度合同合同编号HT-5复制合同状态已到期审批通过 - 盖章中 - 未归档合同类型广告投放起止日期2024-01-01 ~ 2024-12-31创建时间2023-12-20',
  );
  const opened = {
    params: {source: '合同', func_type: '查看合同详情', ext_info: {contractId: 5}},
  };
  expect(collect.mock.calls).toEqual([
    ['func_operation', opened],
    ['func_operation', opened],
  ]);
  // The card and the open drawer each have a copy button, so the first one is taken.
  fireEvent.click(screen.getAllByText('复制')[0] as HTMLElement);
  expect(copy).toHaveBeenCalledWith('HT-5');
  await screen.findByText('已复制至剪贴板');
});

it('says in which state each contract is', () => {
  const states = [1, 2, 3, 4, 5, 6, 7, 8];
  render(states.map(contStatus => <ContractCard key={contStatus} data={{contId: 5, contStatus}} />));
  expect(screen.getAllByText(/^(未|已|作废)/).map(({textContent}) => textContent)).toEqual([
    '未生效',
    '已生效',
    '已完成',
    '已作废',
    '已删除',
    '作废锁定',
    '已终止',
    '已到期',
  ]);
});

it('takes its details away when another page comes', async () => {
  const {next} = startHost({List: () => <ContractCard data={{contId: 5}} />, Other: () => null});
  fireEvent.click(screen.getByText('更多'));
  screen.getByText('合同信息');
  await next('Other');
  await waitFor(() => expect(screen.queryByText('合同信息')).toBeNull());
});
