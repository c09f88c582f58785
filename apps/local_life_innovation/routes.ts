import type {Id} from '@library/core/id';
import {lazyPage, type RouteTable} from '@library/core/navigation';
import {type MaterialPages, materialPages, type PlaceParams} from '@library/shared/materialCheckIn';
import type {SearchPageConfig} from './customers/searches';
import type {GroupPurchase} from './groupPurchase/draft';
import type {CustomerDetail} from './pages/TransformOrCreate/model';
import type {WebPageParams} from './web/InnovationWebViewHost';

declare global {
  interface LocalLifeInnovationRoutes extends MaterialPages {
    MapPage: PlaceParams | void;
    NoticeList: WebPageParams | void;
    CustomerAudit: (WebPageParams & {from?: string}) | void;
    CommonWebview: WebPageParams & {quenbyUrl?: string; prodUrl?: string};
    ClueManagement: void;
    /** The page with which the app opens by default. Other apps know it by this spelling. */
    AssitGroupPurchase: GroupPurchase | void;
    AssitGroupPurchaseForm: GroupPurchase;
    AssitGroupPurchaseFormReadOnly: GroupPurchase;
    AssitGroupPurchaseAduit: GroupPurchase;
    SearchPage: {config: SearchPageConfig};
    /** Makes a customer of a lead, or changes a customer. Without parameters it creates one. */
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

export const routes: RouteTable<'local_life_innovation'> = {
  ...pages,
  MapPage: PlacesPage,
  NoticeList: lazyPage(async () => (await import('./pages/NoticeList/NoticeList')).NoticeList),
  NotifySetting: lazyPage(async () => (await import('./pages/NotifySetting/NotifySetting')).NotifySetting),
  FeedbackCenter: lazyPage(
    async () => (await import('./pages/FeedbackCenter/FeedbackCenter')).FeedbackCenter,
  ),
  CustomerAudit: lazyPage(async () => (await import('./pages/CustomerAudit/CustomerAudit')).CustomerAudit),
  CommonWebview: lazyPage(async () => (await import('./pages/CommonWebview/CommonWebview')).CommonWebview),
  ClueManagement: lazyPage(
    async () => (await import('./pages/ClueManagement/ClueManagement')).ClueManagement,
  ),
  ActivityReport: lazyPage(
    async () => (await import('./pages/ActivityReport/ActivityReport')).ActivityReport,
  ),
  CustomerManage: lazyPage(
    async () => (await import('./pages/CustomerManage/CustomerManage')).CustomerManage,
  ),
  AssitGroupPurchase: lazyPage(
    async () =>
      (await import('./pages/BrandQualificationUpload/BrandQualificationUpload')).BrandQualificationUpload,
  ),
  AssitGroupPurchaseForm: lazyPage(
    async () => (await import('./pages/BrandAccountForm/BrandAccountForm')).BrandAccountForm,
  ),
  AssitGroupPurchaseFormReadOnly: lazyPage(
    async () => (await import('./pages/BrandAccountForm/BrandAccountForm')).SubmittedBrandAccount,
  ),
  AssitGroupPurchaseAduit: lazyPage(
    async () => (await import('./pages/BrandAccountAudit/BrandAccountAudit')).BrandAccountAudit,
  ),
  SearchPage: lazyPage(async () => (await import('./pages/SearchPage/SearchPage')).SearchPage),
  TransformOrCreate: lazyPage(
    async () => (await import('./pages/TransformOrCreate/TransformOrCreate')).TransformOrCreate,
  ),
};
