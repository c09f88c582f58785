import {startHost} from '@library/core/navigation/host.sample';
import {localSales} from '@library/shared/localLife';
import {act, fireEvent, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {RMarkCreate} from './RMarkCreate';

it('tells who leaves trademarks while they are checked that they are missing, and shows them again', async () => {
  vi.spyOn(localSales, 'send').mockReturnValue(new Promise(() => {}));
  const {next, back} = startHost({Form: () => null, RMarkCreate});
  const open = () => next('RMarkCreate', {rmarkList: [], merchant: '8101'});
  await open();
  await act(async () => fireEvent.click(screen.getByText('添加R标')));
  fireEvent.change(screen.getByRole('textbox'), {target: {value: '小吃王'}});
  await act(async () => fireEvent.click(screen.getByText('确定')));
  await back();
  await screen.findByText('R标尚未提交');
  await act(async () => void (await new Promise(resolve => setTimeout(resolve, 400))));
  await open();
  expect(screen.getByRole<HTMLInputElement>('textbox').value).toBe('小吃王');
});
