import {startHost} from '@library/core/navigation/host.sample';
import {waitFor} from '@testing-library/react';
import {expect, it} from 'vitest';
import {CommonWebview} from './CommonWebview';

it('opens the page of its own environment', async () => {
  const {next, container} = startHost({Home: () => null, CommonWebview});
  await next('CommonWebview', {
    quenbyUrl: 'https://test.example/list',
    prodUrl: 'https://pages.example/list',
    data: {customer: 9},
  });
  await waitFor(() =>
    expect(container.querySelector('iframe')?.src).toBe('https://pages.example/list/?customer=9'),
  );
});
