import {useRouteParams} from '@library/core/navigation';
import {startHost} from '@library/core/navigation/host.sample';
import {fireEvent, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {store} from '../store';
import {adCase} from './case.sample';
import {useOpenCase} from './useOpenCase';

it('opens a case with its kind as the company calls it, also by a text', async () => {
  const opened = vi.fn();
  const List = () => {
    const open = useOpenCase();
    return <button onClick={() => open(adCase({id: 7, caseCategory: 'code_word', itemId: 9}))}>案例</button>;
  };
  startHost({List, CaseHubItemDetail: () => void opened(useRouteParams())}, store);
  fireEvent.click(screen.getByText('案例'));
  const params = {cantleCaseId: 7, isFromCode: false, caseCategory: 'code_word', itemId: 9};
  await vi.waitFor(() => expect(opened).toHaveBeenLastCalledWith(params));
});
