import {InHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react';
import {Linking} from 'react-native';
import {expect, it, vi} from 'vitest';
import {customers} from '../../../api/backends';
import {store} from '../../../store';
import {ContactCallButton} from './ContactCallButton';

it('offers the numbers of contacts without a name, too', async () => {
  const contacts = [
    {contact_name: null, contact_tel: ['13900000000']},
    {contact_name: '刘敏', contact_tel: ['13900000001', '', '13900000002']},
    {contact_name: '何静', contact_tel: null},
  ];
  vi.spyOn(customers, 'send')
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue({data: contacts} as never);
  render(
    <InHost app={store}>
      <ContactCallButton customerId={60001} collectFuncOperate={() => {}} />
    </InHost>,
  );
  // Nobody knows yet whether he has contacts.
  await act(async () => {});
  fireEvent.click(screen.getByLabelText('拨打电话'));
  fireEvent.click(await screen.findByText('重试'));
  await screen.findByText('13900000000');
  const opened = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  vi.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  fireEvent.click(screen.getByText('刘敏：13900000002'));
  await waitFor(() => expect(opened.mock.calls).toEqual([['tel:13900000002']]));
});
