import {InHost} from '@library/core/navigation/host.sample';
import {localSales, merchantChanged} from '@library/shared/localLife';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {CustomerSearch} from './CustomerSearch';

it('keeps the merchants that it has found while they are loaded again after a change', async () => {
  const send = vi
    .spyOn(localSales, 'send')
    .mockResolvedValue({data: [{id: 8101, name: '海棠火锅'}], total: 1} as never);
  render(
    <InHost params={{}}>
      <CustomerSearch />
    </InHost>,
  );
  const field = screen.getByPlaceholderText('搜索商机名称');
  fireEvent.change(field, {target: {value: '火锅'}});
  fireEvent.keyDown(field, {key: 'Enter'});
  const found = () => screen.findByRole('button', {name: '海棠火锅'});
  await found();
  const before = send.mock.calls.length;
  act(merchantChanged);
  expect(send).toHaveBeenCalledTimes(before + 1);
  screen.getByRole('button', {name: '海棠火锅'});
});
