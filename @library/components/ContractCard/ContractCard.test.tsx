import {VeskCollector} from '@library/common/analytics';
import {Clipboard} from '@library/common/nativeServices';
import {startHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {Provider} from 'vantel';
import {ContractCard} from '.';

it('tells each time that its details are opened, and copies the number', async () => {
  const collect = vi.spyOn(VeskCollector, 'collectEvent').mockImplementation(() => undefined as never);
  const copy = vi.spyOn(Clipboard, 'setString').mockResolvedValue();
  render(
    <Provider>
      <ContractCard data={{contId: 5, serial: 'HT-5', contStatus: 8}} />
    </Provider>,
  );
  screen.getByText('已到期');
  for (const step of ['更多', '关闭', '更多']) {
    fireEvent.click(screen.getByText(step));
    await act(async () => {});
  }
  const opened = {
    params: {source: '合同', func_type: '查看合同详情', ext_info: {contractId: 5}},
  };
  expect(collect.mock.calls).toEqual([
    ['func_operation', opened],
    ['func_operation', opened],
  ]);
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
