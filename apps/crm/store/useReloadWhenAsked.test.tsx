/*
 * Checks that lists which stay mounted below other pages reload once each, and only when they are
 * in sight again.
 */
import {startHost} from '@library/core/navigation/host.sample';
import {act} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {store} from '.';
import {commonActions} from './common';
import {useReloadWhenAsked} from './useReloadWhenAsked';

it('loads every open list once, when the user comes back to it', async () => {
  const reload = vi.fn();
  const List = ({name}: {name: string}) => {
    useReloadWhenAsked('CustomerList', () => reload(name));
    return null;
  };
  // Both lists ask under the name `CustomerList`, so one dispatch has to reach the two of them.
  const pages = {Host: () => <List name="host" />, Crm: () => <List name="crm" />, Result: () => null};
  const {next, back} = startHost(pages, store);
  await next('Crm');
  await next('Result');
  act(() => void store.dispatch(commonActions.updatePageRefreshInfo(['CustomerList', 'CustomerDetail'])));
  expect(reload).not.toHaveBeenCalled();

  const seen = [];
  for (const _page of ['Crm', 'Host']) {
    await back();
    // `flat` makes a new array, so each entry keeps the calls up to that step back.
    seen.push(reload.mock.calls.flat());
  }
  expect(seen).toEqual([['crm'], ['crm', 'host']]);
});
