import {startHost} from '@library/core/navigation/host.sample';
import {fireEvent, screen, waitFor} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {strategyApi} from '../../api/strategies';
import {AppContext} from '../../start/startUp';
import {started} from '../../start/startUp.sample';
import {StrategyTirrelDoc} from '../StrategyTirrelDoc/StrategyTirrelDoc';
import {StrategyDetail} from './StrategyDetail';

it("shows a strategy's document", async () => {
  const docUrl = 'https://documents.example/summer';
  vi.spyOn(strategyApi.getStrategyDetail.backend, 'send').mockImplementation((async (operation: object) => ({
    data: operation === strategyApi.getStrategyDetail ? {strategyId: 3, name: '夏日攻略', docUrl} : {},
  })) as never);
  const {next, container} = startHost({
    Home: () => null,
    StrategyDetail: () => (
      <AppContext value={started}>
        <StrategyDetail />
      </AppContext>
    ),
    StrategyTirrelDoc: () => (
      <AppContext value={started}>
        <StrategyTirrelDoc />
      </AppContext>
    ),
  });
  await next('StrategyDetail', {strategyId: 3});
  fireEvent.click(await screen.findByText('查看详情'));
  const shown = () => new URL(container.querySelector('iframe')?.src ?? '').searchParams.get('src');
  await waitFor(() => expect(shown()).toBe(docUrl));
});
