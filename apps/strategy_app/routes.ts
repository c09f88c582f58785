import type {Id} from '@library/core/id';
import {lazyPage, type RouteTable} from '@library/core/navigation';

declare global {
  interface StrategyRoutes {
    StrategySearch: void;
    /** Further parameters are filters, by their names, with which the list begins. */
    StrategyTopic: {topicId: Id; firstIndustry?: Id; [filter: string]: unknown};
    StrategyCollect: {onCancelCollect?: (ids: readonly Id[], areAll: boolean) => void} | void;
    StrategyTirrelDoc: {
      docUrl: string;
      title?: string;
      useHeader?: boolean | string;
      /** Reported with the time spent on the page. A link gives them as JSON. */
      veskParams?: Readonly<Record<string, unknown>> | string;
    };
  }
}

export const routes: RouteTable<'strategy_app'> = {
  StrategyHomePage: lazyPage(
    async () => (await import('./pages/StrategyHomePage/StrategyHomePage')).StrategyHomePage,
  ),
  StrategyDetail: lazyPage(
    async () => (await import('./pages/StrategyDetail/StrategyDetail')).StrategyDetail,
  ),
  StrategySearch: lazyPage(
    async () => (await import('./pages/StrategySearch/StrategySearch')).StrategySearch,
  ),
  StrategyTopic: lazyPage(async () => (await import('./pages/StrategyTopic/StrategyTopic')).StrategyTopic),
  StrategyCollect: lazyPage(
    async () => (await import('./pages/StrategyCollect/StrategyCollect')).StrategyCollect,
  ),
  StrategyTirrelDoc: lazyPage(
    async () => (await import('./pages/StrategyTirrelDoc/StrategyTirrelDoc')).StrategyTirrelDoc,
  ),
};
