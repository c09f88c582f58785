import {navigationReducers} from '@library/core/navigation';
import {InHost} from '@library/core/navigation/host.sample';
import {storeFactory} from '@library/core/store';
import {render} from '@testing-library/react';
import type {ComponentType} from 'react';
import {beforeEach, vi} from 'vitest';
import {agency} from '../api/client';
import {store as agentStore} from '../store';

type Fields = Record<string, unknown>;

/** Plays the agencies' back end on the afternoon of 15 May 2024: `answers` by the last part of a path. */
export function playAgency() {
  const answers: Record<string, (fields: Fields) => unknown> = {};
  const asked: [path: string, fields: Fields][] = [];
  beforeEach(() => {
    vi.useFakeTimers({now: new Date(2024, 4, 15, 15, 35), toFake: ['Date']});
    asked.length = 0;
    for (const path of Object.keys(answers)) delete answers[path];
    vi.spyOn(agency, 'send').mockImplementation(async ({path}, fields) => {
      const name = path.replace(/^.*\/(adv-list|adv-account|ad-manage)\//, '');
      const sent = fields as Fields;
      asked.push([name, sent]);
      return {code: 0, data: (await answers[name]?.(sent)) as never};
    });
    return () => void vi.useRealTimers();
  });
  return {answers, asked, lastAsked: (path: string) => asked.findLast(([name]) => name === path)?.[1]};
}

/** Shows a page, and gives what it tells the host's navigation. */
export function openPage(Page: ComponentType, params: object) {
  const store = storeFactory(navigationReducers);
  const dispatch = vi.spyOn(store, 'dispatch').mockImplementation(action => action);
  render(
    <InHost host={store} app={agentStore} params={params}>
      <Page />
    </InHost>,
  );
  return dispatch;
}
