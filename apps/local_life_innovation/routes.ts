import {lazyPage, type RouteTable} from '@library/core/navigation';
import {type MaterialPages, materialPages, type PlaceParams} from '@library/shared/materialCheckIn';
import type {WebPageParams} from './web/InnovationWebViewHost';
import type {Id} from './api/bd';
import type {CustomerDetail} from './customerForm/model';
import type {SearchPageConfig} from './customers/searches';
import type {GroupPurchase} from './groupPurchase/draft';

declare global {
  interface LocalLifeInnovationRoutes extends MaterialPages {
    MapPage: PlaceParams | void;
    NoticeList: WebPageParams | void;
    CustomerAudit: (WebPageParams & {from?: string}) | void;
    CommonWebview: WebPageParams & {quenbyUrl?: string; prodUrl?: string};
    ClueManagement: void;
    /** What the app opens with when nobody names a page. Callers know it by this spelling. */
    AssitGroupPurchase: GroupPurchase | void;
    AssitGroupPurchaseForm: GroupPurchase;
    AssitGroupPurchaseFormReadOnly: GroupPurchase;
    AssitGroupPurchaseAduit: GroupPurchase;
    /** Tells of each thing that is done for a customer who was found. */
    SearchPage: {config: SearchPageConfig; onChanged?: () => void};
    /** A lead becomes a customer, or a customer is changed; without either one a new customer is made. */
    TransformOrCreate: {leadId?: Id; data?: CustomerDetail} | void;
    ActivityReport: {
      uid?: Id | undefined;
      customerType?: number | undefined;
      localCustomerId: Id;
      companyName?: string | undefined;
      success?: (text: string) => void;
    };
  }
}

const {PlacesPage, ...pages} = materialPages;

const webPage = (name: keyof typeof import('./web/pages')) =>
  lazyPage(async () => (await import('./web/pages'))[name]);

export const routes: RouteTable<'local_life_innovation'> = {
  ...pages,
  MapPage: PlacesPage,
  NoticeList: webPage('NoticeList'),
  NotifySetting: webPage('NotifySetting'),
  FeedbackCenter: webPage('FeedbackCenter'),
  CustomerAudit: webPage('CustomerAudit'),
  CommonWebview: webPage('CommonWebview'),
  ClueManagement: lazyPage(async () => (await import('./leads/ClueManagement')).ClueManagement),
  ActivityReport: lazyPage(async () => (await import('./report/ActivityReport')).ActivityReport),
  CustomerManage: lazyPage(async () => (await import('./customers/CustomerManage')).CustomerManage),
  AssitGroupPurchase: lazyPage(
    async () => (await import('./groupPurchase/BrandQualificationUpload')).BrandQualificationUpload,
  ),
  AssitGroupPurchaseForm: lazyPage(
    async () => (await import('./groupPurchase/BrandAccountForm')).BrandAccountForm,
  ),
  AssitGroupPurchaseFormReadOnly: lazyPage(
    async () => (await import('./groupPurchase/BrandAccountForm')).SubmittedBrandAccount,
  ),
  AssitGroupPurchaseAduit: lazyPage(
    async () => (await import('./groupPurchase/BrandAccountAudit')).BrandAccountAudit,
  ),
  SearchPage: lazyPage(async () => (await import('./customers/SearchPage')).SearchPage),
  TransformOrCreate: lazyPage(
    async () => (await import('./customerForm/TransformOrCreate')).TransformOrCreate,
  ),
};
