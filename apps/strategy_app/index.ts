import {lazyPage} from '@library/core/navigation';
import {startMicroApp} from '@library/shared/microApp';
import {routes} from './routes';
import {StrategyAppProvider} from './start/StrategyAppProvider';

startMicroApp({
  appKey: 'strategy_app',
  routes,
  Root: StrategyAppProvider,
  lent: {
    ostrelSearch: {
      STRATEGY_APP_STRATEGY_LIST: lazyPage(
        async () => (await import('./StrategySearchResultList')).StrategySearchResultList,
      ),
    },
  },
});
