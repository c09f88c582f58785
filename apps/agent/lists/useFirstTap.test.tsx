import {usePageNavigation} from '@library/core/navigation';
import {startHost} from '@library/core/navigation/host.sample';
import {fireEvent, screen} from '@testing-library/react';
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
  const {back} = startHost({AccountList, AccountDetail: () => <p>详情</p>});
  const press = (name: string) => fireEvent.click(screen.getByText(name));
  press('账户1');
  press('账户2');
  await screen.findByText('详情');
  await back();
  expect(screen.queryByText('详情')).toBeNull();
  press('账户2');
  await screen.findByText('详情');
});
