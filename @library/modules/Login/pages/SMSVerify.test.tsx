import {InHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {SMSVerify} from './SMSVerify';

it('sends no second code, which would make the first one useless, while that is on its way', async () => {
  const send = vi.spyOn(globalThis, 'fetch').mockReturnValue(new Promise(() => {}));
  render(
    <InHost params={{phone: '138****0001'}}>
      <SMSVerify />
    </InHost>,
  );
  await act(async () => {});
  fireEvent.click(screen.getByText('重新发送'));
  await act(async () => {});
  expect(send).toHaveBeenCalledTimes(1);
});
