import {userInstance} from '@library/common/session';
import {startHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {toolkit} from '../../api/client';
import {store} from '../../store';
import {CustomerInfoEdit} from '../CustomerInfoEdit/CustomerInfoEdit';
import {ClueDetail} from './ClueDetail';

it('shows what was changed to who has opened the customer again before that was saved', async () => {
  let stored = {clueId: 8001, clueName: '林晓', companyName: '小店通'};
  let answer = () => {};
  vi.spyOn(toolkit, 'send').mockImplementation(async ({path}, fields): Promise<any> => {
    if (!path.includes('/update/')) return {data: path.includes('/clue/detail/') ? stored : []};
    return new Promise(resolve => {
      answer = () => {
        stored = {...stored, ...(fields as typeof stored)};
        resolve({data: stored});
      };
    });
  });
  const {next, back} = startHost({Start: () => null, ClueDetail, CustomerInfoEdit}, store);
  await next('ClueDetail', {clueId: 8001});
  fireEvent.click(await screen.findByText('编辑'));
  fireEvent.change(await screen.findByLabelText('公司名称'), {target: {value: '晨光美妆'}});
  await act(async () => fireEvent.click(screen.getByText('保存')));
  await back();
  await back();
  await act(async () => void (await new Promise(resolve => setTimeout(resolve, 400))));
  await next('ClueDetail', {clueId: 8001});
  await screen.findAllByText('小店通');
  await act(async () => answer());
  await screen.findAllByText('晨光美妆');
});

it.each([
  ['shows employees the phone numbers of a visitor', 0, 1],
  ['keeps them from partners', 1, 0],
])('%s, on his page and in its form', async (_what, employeeType, count) => {
  userInstance.setInfo({employeeId: 1000011, employeeType}, false);
  const clueContactInfos = [{phone: '13900008001', phoneTags: ['自建']}];
  const clue = {clueId: 8001, clueName: '林晓', position: '店长', clueContactInfos};
  vi.spyOn(toolkit, 'send').mockImplementation(async ({path}): Promise<any> => ({
    data: path.includes('/clue/detail/') ? clue : [],
  }));
  const {next} = startHost({Start: () => null, ClueDetail, CustomerInfoEdit}, store);
  await next('ClueDetail', {clueId: 8001});
  await screen.findByText('店长');
  expect(screen.queryAllByText('13900008001')).toHaveLength(count);
  fireEvent.click(screen.getByText('编辑'));
  await screen.findByDisplayValue('店长');
  expect(screen.queryAllByDisplayValue('13900008001')).toHaveLength(count);
});
