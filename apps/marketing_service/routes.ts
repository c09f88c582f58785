import type {Id} from '@library/core/id';
import {animationDisabledScreen, lazyPage, type RouteTable} from '@library/core/navigation';
import type {ShareCustomer} from './api/types';
import type {MaterialRefreshListProps} from './components/materialListProps';

type CustomerChoice = {onSelect?: (customer: ShareCustomer) => void};

/** The actions on a poster's page, each reported by the function that its opener gives. */
export type PosterChannel = 'weixin' | 'timeline' | 'system' | 'tirrel' | 'jintra' | 'save';

declare global {
  interface MarketingServiceRoutes {
    /** Searches for materials, if wanted in one topic only. A link brings `activeTab` as a text. */
    MaterialsSearch: {topicId?: Id; title?: string; activeTab?: Id} | void;
    ContentSearch: void;
    /** All materials of one menu that a text finds. `searchType` is the menu's name. */
    SearchViewMore: {searchType: string; searchText: string; code: string};
    MaterialDetailPoster: {
      /** The path of the picture, under both names. */
      imgUrl: string;
      pictureUrl: string;
      type: number;
      uploadType: number;
      callbackMap: Readonly<Partial<Record<PosterChannel, () => void>>>;
      materialId?: Id;
      materialTitle?: string;
      topicId?: Id;
      topicName?: string;
      containerTemplate?: number;
      menuCode?: string;
    };
    /** The materials of one topic. */
    SubjectDetail: {topicId: Id; title?: string};
    AllTopics: {menuCode?: string} | void;
    /** The materials of one menu. */
    PellumoLessons: MaterialRefreshListProps | void;
    /** Chooses one of the user's customers. */
    CustomerSelectList: CustomerChoice | void;
    CustomerSearch: CustomerChoice | void;
  }
}

// Each page loads its code when it is opened: the host runs this bundle for its home card, too.
export const routes: RouteTable<'marketing_service'> = {
  MarketingBooks: lazyPage(
    async () => (await import('./pages/MarketingBooks/MarketingBooks')).MarketingBooks,
  ),
  SubjectDetail: lazyPage(async () => (await import('./pages/SubjectDetail/SubjectDetail')).SubjectDetail),
  AllTopics: lazyPage(async () => (await import('./pages/AllTopics/AllTopics')).AllTopics),
  PellumoLessons: animationDisabledScreen(
    lazyPage(async () => (await import('./pages/PellumoLessons/PellumoLessons')).PellumoLessons),
  ),
  MaterialDetail: lazyPage(
    async () => (await import('./pages/MaterialDetail/MaterialDetail')).MaterialDetail,
  ),
  MaterialDetailPoster: lazyPage(
    async () => (await import('./pages/MaterialDetailPoster/MaterialDetailPoster')).MaterialDetailPoster,
  ),
  CustomerSelectList: lazyPage(
    async () => (await import('./pages/CustomerSelectList/CustomerSelectList')).CustomerSelectList,
  ),
  CustomerSearch: lazyPage(
    async () => (await import('./pages/CustomerSearch/CustomerSearch')).CustomerSearch,
  ),
  ContentSearch: lazyPage(async () => (await import('./pages/ContentSearch/ContentSearch')).ContentSearch),
  SearchViewMore: lazyPage(
    async () => (await import('./pages/SearchViewMore/SearchViewMore')).SearchViewMore,
  ),
  MaterialsSearch: lazyPage(
    async () => (await import('./pages/MaterialsSearch/MaterialsSearch')).MaterialsSearch,
  ),
  ShareReport: lazyPage(async () => (await import('./pages/ShareReport/ShareReport')).ShareReport),
};
