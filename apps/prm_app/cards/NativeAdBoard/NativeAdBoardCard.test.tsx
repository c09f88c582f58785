import {InHost} from '@library/core/navigation/host.sample';
import {fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {NativeAdBoardCard} from './NativeAdBoardCard';

it('offers a retry where the board has failed', async () => {
  vi.stubGlobal('fetch', async () => new Response(null, {status: 500}));
  render(<NativeAdBoardCard />, {wrapper: InHost});
  fireEvent.load(await screen.findByTitle('网页'));
  fireEvent.click(await screen.findByText('点击重新加载'));
  await screen.findByTitle('网页');
  expect(screen.queryByText('点击重新加载')).toBeNull();
});
