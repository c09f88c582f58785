import {lazyPage} from '@library/core/navigation';
import {startMicroApp} from '@library/shared/microApp';
import {Provider} from '@norrvik-tesk/vantel';
import {routes} from './routes';
import {StrategyAppProvider} from './start/StrategyAppProvider';

startMicroApp({
  appKey: 'strategy_app',
  routes,
  Frame: Provider,
  Root: StrategyAppProvider,
  lent: {
    ostrelSearch: {
      STRATEGY_APP_STRATEGY_LIST: lazyPage(
        async () => (await import('./StrategySearchResultList')).StrategySearchResultList,
      ),
    },
  },
});
