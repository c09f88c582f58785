import {InHost} from '@library/core/navigation/host.sample';
import {BackendFailure} from '@library/shared/http';
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react';
import {Linking} from 'react-native';
import {expect, it, vi} from 'vitest';
import {settings} from '../settings';
import {customers} from './backends';

it.each<[string, {appeal_url?: string}]>([
  ['where the answer says', {appeal_url: 'https://web.pellumo.example/appeal/7'}],
  ['in the general document without an address', {}],
])('tells why a customer is forbidden, and lets the user object %s', async (_where, data) => {
  vi.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  const opened = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  render(<InHost>{null}</InHost>);
  const response = {status: 200, statusText: '', headers: {}, data: {code: 7080, data}};
  act(() => customers.tell(new BackendFailure('refused', '命中制裁名单', {response})));
  fireEvent.click(await screen.findByText('（合规详情）'));
  fireEvent.click(screen.getByText('链接'));
  const document = settings.complianceDocument;
  await waitFor(() => expect(opened.mock.calls).toEqual([[document], [data.appeal_url ?? document]]));
});
