import type {Id} from '@library/core/id';
import {type AppKey, lazyPage, type RouteTable} from '@library/core/navigation';
import type {OpportunitySelection} from './opportunity/model';
import {AllRoutes, type OpportunityPage} from './routeNames';

type Asker = {from?: string; appKey?: AppKey};
type Saved = (saved: OpportunitySelection) => void;

declare global {
  interface OpportunityRoutes {
    CustomerSearch: {
      selectedId?: Id;
      onSelect?: OpportunityRoutes['CustomerList']['onSelect'];
      isAgent?: boolean;
    } & Asker;
    OpportunitySearch: {
      /** The type of the list that opened the search. Only with "select" a found row is returned. */
      showType?: 'management' | 'select';
      selectedId?: Id;
      onSelect?: Saved;
    } & Asker;
    /** Without an id the page creates an opportunity. */
    OpportunityCreate: {
      opportunityId?: Id;
      recordType?: string;
      onCreate?: Saved;
      onEdit?: Saved;
    } & Asker;
    /** `handleSubmit` is called after schedules were linked, before the page closes. */
    ScheduleAssociation: {
      opportunityPk: Id;
      customerId?: Id;
      customerName?: string;
      companyId?: Id;
      handleSubmit?: () => Promise<void> | void;
    } & Asker;
    ActiveOpportunityCreate: {recordType?: string; onCreate?: Saved} & Asker;
  }
}

type Pages = RouteTable<'opportunity_app'>;

// Pages are loaded when they are opened.
const pages: Pages = {
  OpportunityCreate: lazyPage(
    async () => (await import('./pages/OpportunityCreate/OpportunityCreate')).OpportunityCreate,
  ),
  ActiveOpportunityCreate: lazyPage(
    async () =>
      (await import('./pages/ActiveOpportunityCreate/ActiveOpportunityCreate')).ActiveOpportunityCreate,
  ),
  OpportunityDetail: lazyPage(
    async () => (await import('./pages/OpportunityDetail/OpportunityDetail')).OpportunityDetail,
  ),
  ScheduleAssociation: lazyPage(
    async () => (await import('./pages/ScheduleAssociation/ScheduleAssociation')).ScheduleAssociation,
  ),
  OpportunityList: lazyPage(
    async () => (await import('./pages/OpportunityList/OpportunityList')).OpportunityList,
  ),
  OpportunitySelect: lazyPage(
    async () => (await import('./pages/OpportunityList/OpportunitySelect')).OpportunitySelect,
  ),
  OpportunitySearch: lazyPage(
    async () => (await import('./pages/OpportunitySearch/OpportunitySearch')).OpportunitySearch,
  ),
  CustomerList: lazyPage(async () => (await import('./pages/CustomerList/CustomerList')).CustomerList),
  CustomerSearch: lazyPage(
    async () => (await import('./pages/CustomerSearch/CustomerSearch')).CustomerSearch,
  ),
};

/** Each page has its plain name, which other apps use, and in a mini-program also its path. */
export const routes = Object.fromEntries(
  Object.entries(pages).flatMap(([page, screen]) => [
    [page, screen],
    [AllRoutes[page as OpportunityPage], screen],
  ]),
) as Pages;
