import {
  createAppNavigator,
  navActions,
  navigationReducers,
  usePageNavigation,
} from '@library/core/navigation';
import {context, storeFactory} from '@library/core/store';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {Provider} from 'react-redux';
import {expect, it} from 'vitest';
import {useFirstTap} from './useFirstTap';

it('opens one page for a burst of taps, and the next one as soon as the user is back', async () => {
  function AccountList() {
    const {navigateNext} = usePageNavigation<'agent'>();
    const open = useFirstTap((advId: number) =>
      navigateNext({routeName: 'AccountDetail', params: {advId}, key: String(advId)}),
    );
    return [1, 2].map(advId => (
      <button key={advId} onClick={() => open(advId)}>
        账户{advId}
      </button>
    ));
  }
  const Pages = createAppNavigator(
    {AccountList, AccountDetail: () => <p>详情</p>} as never,
    'AccountList' as never,
  );
  const store = storeFactory(navigationReducers);
  render(
    <Provider store={store} context={context}>
      <Pages />
    </Provider>,
  );
  const press = (name: string) => fireEvent.click(screen.getByText(name));
  press('账户1');
  press('账户2');
  await screen.findByText('详情');
  await act(async () => void store.dispatch(navActions.navigateBack(undefined)));
  expect(screen.queryByText('详情')).toBeNull();
  press('账户2');
  await screen.findByText('详情');
});
