import {lazyPage} from '@library/core/navigation';
import {startMicroApp} from '@library/shared/microApp';
import {Provider} from '@norrvik-tesk/vantel';
import {routes} from './routes';
import {StrategyAppProvider} from './start/StrategyAppProvider';

startMicroApp({
  appKey: 'strategy_app',
  routes,
  pages: {
    StrategyHomePage: {title: '策略盒子'},
    StrategySearch: {title: '策略搜索'},
    StrategyTopic: {title: '策略专题'},
    StrategyDetail: {title: '策略详情页'},
    StrategyCollect: {title: '策略收藏页'},
  },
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
