import {createAppNavigator, navActions, navigationReducers} from '@library/core/navigation';
import {context, storeFactory} from '@library/core/store';
import {act, render} from '@testing-library/react';
import {Provider} from 'react-redux';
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
  const pages = {Host: () => <List name="host" />, Crm: () => <List name="crm" />, Result: () => null};
  const Navigator = createAppNavigator(pages as never, 'Host' as never);
  const host = storeFactory(navigationReducers);
  render(
    <Provider store={host} context={context}>
      <Provider store={store}>
        <Navigator />
      </Provider>
    </Provider>,
  );
  const go = (action: {type: string}) => act(async () => void host.dispatch(action));
  await go(navActions.navigate({routeName: 'Crm'}));
  await go(navActions.navigate({routeName: 'Result'}));
  act(() => void store.dispatch(commonActions.updatePageRefreshInfo(['CustomerList', 'CustomerDetail'])));
  expect(reload).not.toHaveBeenCalled();

  const seen = [];
  for (const _page of ['Crm', 'Host']) {
    await go(navActions.navigateBack(undefined));
    seen.push(reload.mock.calls.flat());
  }
  expect(seen).toEqual([['crm'], ['crm', 'host']]);
});
