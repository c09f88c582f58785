import {lazyPage} from '@library/core/navigation';
import {act, render, screen} from '@testing-library/react';
import type {ComponentType} from 'react';
import {Provider} from 'vantel';
import {expect, it} from 'vitest';
import type {ImMessage} from '../im/protocol';
import {MessageCard} from './MessageCard';

it('can be read while the code of the card that an app lends for it is loaded', async () => {
  let arrive = (_card: ComponentType) => {};
  const Lent = lazyPage(() => new Promise<ComponentType>(resolve => (arrive = resolve)));
  const message = {content: JSON.stringify({title: '授权函', buttonName: '查看'})} as ImMessage;
  render(<MessageCard message={message} shownMessageCard={new Set()} cardComponent={Lent} />, {
    wrapper: Provider,
  });
  screen.getByText('授权函');
  await act(async () => arrive(() => <p>立即分享</p>));
  screen.getByText('立即分享');
  expect(screen.queryByText('授权函')).toBeNull();
});
