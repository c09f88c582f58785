import {BackendFailure} from '@library/common/http';
import {startHost} from '@library/core/navigation/host.sample';
import {fireEvent, screen} from '@testing-library/react';
import {it} from 'vitest';
import {answersTo} from '../../api/answers.sample';
import {accountApi, PRE_CHECK_STATUS} from '../CreateFollowRecord/api';
import {CreateContact} from './CreateContact';

it.each([
  {found: 'at once, without asking for him a second time', lostTries: 0},
  {found: 'by the next try, before his own number counts as taken', lostTries: 1},
])('goes on with a contact whose answer was lost, found $found', async ({lostTries}) => {
  const contact = {contactId: 7, name: '林一', phone: '13912345678'};
  answersTo(accountApi.getCompanyBase).mockResolvedValue({});
  answersTo(accountApi.preCheckPhone)
    .mockResolvedValue(PRE_CHECK_STATUS.REJECTED)
    .mockResolvedValueOnce(PRE_CHECK_STATUS.PASS);
  answersTo(accountApi.saveContact).mockRejectedValue(new BackendFailure('timeout', ''));
  const list = answersTo(accountApi.getContactList).mockRejectedValue(new BackendFailure('offline', ''));
  const phone = startHost({
    CompanyDetails: () => null,
    CreateContact,
    CreateFollowRecord: () => <p>跟进</p>,
  });
  await phone.next('CreateContact', {company_id: 5001});
  fireEvent.change(await screen.findByPlaceholderText('请输入姓名'), {target: {value: contact.name}});
  fireEvent.change(screen.getByPlaceholderText('请输入手机号'), {target: {value: contact.phone}});
  if (lostTries > 0) {
    fireEvent.click(screen.getByText('保存'));
    await screen.findByText('新建失败，请重试');
  }
  list.mockResolvedValueOnce([contact]);
  fireEvent.click(screen.getByText('保存'));
  await screen.findByText('跟进');
});
