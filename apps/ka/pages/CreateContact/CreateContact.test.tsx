import {BackendFailure} from '@library/common/http';
import {startHost} from '@library/core/navigation/host.sample';
import {fireEvent, screen} from '@testing-library/react';
import {it, vi} from 'vitest';
import {accountApi} from '../CreateFollowRecord/api';
import {CreateContact} from './CreateContact';

it('goes on with a contact whose answer was lost, without asking for him a second time', async () => {
  const contact = {contactId: 7, name: '林一', phone: '13912345678'};
  vi.spyOn(accountApi, 'getCompanyBase').mockResolvedValue({code: 0, data: {}});
  vi.spyOn(accountApi, 'preCheckPhone').mockResolvedValue({code: 0, data: 0});
  vi.spyOn(accountApi, 'saveContact').mockRejectedValue(new BackendFailure('timeout', ''));
  vi.spyOn(accountApi, 'getContactList')
    .mockRejectedValue(new BackendFailure('offline', ''))
    .mockResolvedValueOnce({code: 0, data: [contact]});
  const phone = startHost({
    CompanyDetails: () => null,
    CreateContact,
    CreateFollowRecord: () => <p>跟进</p>,
  });
  await phone.next('CreateContact', {company_id: 5001});
  fireEvent.change(await screen.findByPlaceholderText('请输入姓名'), {target: {value: contact.name}});
  fireEvent.change(screen.getByPlaceholderText('请输入手机号'), {target: {value: contact.phone}});
  fireEvent.click(screen.getByText('保存'));
  await screen.findByText('跟进');
});
