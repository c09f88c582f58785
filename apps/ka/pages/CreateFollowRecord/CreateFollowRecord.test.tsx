import {startHost} from '@library/core/navigation/host.sample';
import {BackendFailure} from '@library/shared/http';
import {act, fireEvent, screen, waitFor} from '@testing-library/react';
import {Toast} from 'vantel';
import {expect, it, vi} from 'vitest';
import {answersTo} from '../../api/answers.sample';
import {accounts} from '../../api/systems';
import {useNewRecord} from '../../components/webPage/newRecord';
import {accountApi} from './api';
import {CreateFollowRecord} from './CreateFollowRecord';

it('tells the page with records of one that is saved after the form was left, whose toast is gone by then', async () => {
  const contacts = [{contactId: 1, name: '周航'}];
  answersTo(accountApi.getContactList).mockResolvedValue(contacts);
  let answer: (body: {code: number; data: null}) => void = () => {};
  const save = vi
    .spyOn(accounts, 'send')
    .mockReturnValue(new Promise(resolve => (answer = resolve as typeof answer)));
  vi.spyOn(Toast, 'success').mockReturnValue(1);
  const reload = vi.fn();
  function CompanyDetails() {
    useNewRecord(reload);
    return null;
  }
  const phone = startHost({CompanyDetails, CreateFollowRecord});
  await phone.next('CreateFollowRecord', {company_id: 5001});
  const choose = async (field: string, option: string) => {
    fireEvent.click(await screen.findByText(field));
    fireEvent.click(await screen.findByText(option));
  };
  await choose('请选择联系人', '周航');
  await choose('请选择跟进方式', '电话');
  fireEvent.change(screen.getByPlaceholderText('请输入跟进内容'), {target: {value: '确认排期'}});
  fireEvent.click(screen.getByText('提交'));
  await screen.findByText('提交中');
  expect(save.mock.calls.map(([, record]) => record)).toMatchObject([{contactId: 1, followType: 2}]);

  await phone.back();
  await waitFor(() => expect(screen.queryByText('提交中')).toBeNull());
  expect(reload).not.toHaveBeenCalled();
  await act(async () => answer({code: 0, data: null}));
  expect(reload).toHaveBeenCalledOnce();
});

it('keeps a record without an answer, and tells of no success, if its user does not send it again', async () => {
  answersTo(accountApi.getContactList).mockResolvedValue([{contactId: 1, name: '周航'}]);
  const save = vi.spyOn(accounts, 'send').mockRejectedValue(new BackendFailure('offline', '无网络'));
  const succeed = vi.spyOn(Toast, 'success');
  const phone = startHost({CompanyDetails: () => null, CreateFollowRecord});
  await phone.next('CreateFollowRecord', {company_id: 5001});
  const press = async (text: string) => fireEvent.click(await screen.findByText(text));
  for (const text of ['请选择联系人', '周航', '请选择跟进方式', '邮件']) await press(text);
  fireEvent.change(screen.getByPlaceholderText('请输入跟进内容'), {target: {value: '确认排期'}});
  await press('提交');
  await screen.findByText('无网络');
  await press('提交');
  await press('不提交');
  await waitFor(() => expect(screen.queryByText('不提交')).toBeNull());
  await act(async () => {});
  expect(succeed).not.toHaveBeenCalled();
  screen.getByDisplayValue('确认排期');
  expect(save.mock.calls.map(([, record]) => record)).toMatchObject([{contactId: 1, followType: 3}]);
});
