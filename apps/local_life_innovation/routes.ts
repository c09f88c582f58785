import {lazyPage, type RouteTable} from '@library/core/navigation';
import {type MaterialPages, materialPages, type PlaceParams} from '@library/shared/materialCheckIn';
import type {WebPageParams} from './web/InnovationWebViewHost';

declare global {
  interface LocalLifeInnovationRoutes extends MaterialPages {
    MapPage: PlaceParams | void;
    /** What the app opens with when nobody names a page. Callers know it by this spelling. */
    AssitGroupPurchase: void;
    NoticeList: WebPageParams | void;
    CustomerAudit: (WebPageParams & {from?: string}) | void;
    CommonWebview: WebPageParams & {quenbyUrl?: string; prodUrl?: string};
    ClueManagement: void;
  }
}

const {PlacesPage, ...pages} = materialPages;

const webPage = (name: keyof typeof import('./web/pages')) =>
  lazyPage(async () => (await import('./web/pages'))[name]);

export const routes: Partial<RouteTable<'local_life_innovation'>> = {
  ...pages,
  MapPage: PlacesPage,
  NoticeList: webPage('NoticeList'),
  NotifySetting: webPage('NotifySetting'),
  FeedbackCenter: webPage('FeedbackCenter'),
  CustomerAudit: webPage('CustomerAudit'),
  CommonWebview: webPage('CommonWebview'),
  ClueManagement: lazyPage(async () => (await import('./leads/ClueManagement')).ClueManagement),
};
