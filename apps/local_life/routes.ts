import type {Place} from '@library/common/location';
import type {Id} from '@library/core/id';
import {lazyPage, type RouteTable} from '@library/core/navigation';
import type {CheckedOption} from './handover/ChoicePage';
import type {AccountLogin, SheetContract} from './handover/fields';
import type {SheetAccount, SheetSales} from './handover/sheet';
import type {NamedItem} from './merchants/creation';
import type {Side} from './merchants/views';
import type {FoundMerchant, SearchKind} from './pages/MaterialSearch/search';
import type {HandoverConditionFlags} from './progress/progress';
import type {Trademark} from './sameCustomer/model';

declare global {
  interface LocalLifeRoutes {
    TaskEdit: {planId: Id; oppoId: Id; isAlreadySignin?: boolean};
    /** The merchants of the user. */
    CustomerManage: void;
    CustomerSearch: void;
    OpportunityCreate: {from?: string} | void;
    /** Chooses an industry, or a city in its province. */
    ItemSelect: {
      type: 1 | 2;
      onChange?: (group: NamedItem, item: NamedItem) => void;
    };
    RMarkCreate: {
      rmarkList?: readonly Trademark[];
      /** Whose they are; a new one's without it. */
      merchant?: string | undefined;
      callback?: (trademarks: readonly Trademark[]) => void;
    } | void;
    /** A merchant, for those who meet him. */
    OrderDetail: LocalLifeRoutes['CustomerDetail'];
    /** All that there is of one kind about a merchant. */
    ContactsList: {opportunityId: Id; contactId?: Id | undefined};
    SalesRemarks: {id: Id};
    SalesVisits: {id: Id; activeIndex?: number};
    StatusHistory: {id: Id};
    SaleProgress: {id: Id; name?: string};
    HandoverConditions: {overConditions?: HandoverConditionFlags | undefined} | void;
    /** `isUnderApproval`: he was rejected before, and nobody has decided on that yet. */
    Reject: {id: Id; type: 'RELEASE' | 'REJECT'; side?: Side; isUnderApproval?: boolean};
    OpenAccount: {id: Id; saleType: 'OS' | 'IS'; from: string; activeIndex?: number};
    IOZPage: {opportunityId: Id};
    /** The merchant's accounts (1), whose ways to sign in can be changed, or who has sold to him (2). */
    IOZBaseInfo: {
      type: 1 | 2;
      config: readonly SheetAccount[] | SheetSales;
      onChange?: (chosen: {adInfo: readonly AccountLogin[]}) => void;
    };
    MultiSelect: {
      title?: string;
      config?: readonly CheckedOption[];
      onChange?: (chosen: {value: string; alias: string}) => void;
    } | void;
    ContractSelect: {
      data?: readonly SheetContract[];
      onChange?: (numbers: readonly string[]) => void;
    } | void;
    /** A place near the user. */
    MapPage: {confirm?: (place: Place) => void; from?: string} | void;
    /** Finds a merchant's account or shop. What else it is given goes along with each search. */
    MaterialSearch: {
      key?: SearchKind;
      onSearchCallback?: (kind: SearchKind, found: FoundMerchant) => void;
      [field: string]: unknown;
    } | void;
    /** For a merchant, or for one whom the user chooses. */
    TaskCreate: {id?: Id; name?: string; activeIndex?: number; from?: string; timeStamp?: number} | void;
  }
}

export const routes: RouteTable<'local_life'> = {
  CustomerManage: lazyPage(
    async () => (await import('./pages/CustomerManage/CustomerManage')).CustomerManage,
  ),
  CustomerSearch: lazyPage(
    async () => (await import('./pages/CustomerSearch/CustomerSearch')).CustomerSearch,
  ),
  OpportunityCreate: lazyPage(
    async () => (await import('./pages/OpportunityCreate/OpportunityCreate')).OpportunityCreate,
  ),
  ItemSelect: lazyPage(async () => (await import('./pages/ItemSelect/ItemSelect')).ItemSelect),
  RMarkCreate: lazyPage(async () => (await import('./pages/RMarkCreate/RMarkCreate')).RMarkCreate),
  OrderDetail: lazyPage(async () => (await import('./pages/MerchantDetail/MerchantDetail')).OrderDetail),
  CustomerDetail: lazyPage(
    async () => (await import('./pages/MerchantDetail/MerchantDetail')).CustomerDetail,
  ),
  SaleProgress: lazyPage(async () => (await import('./pages/SaleProgress/SaleProgress')).SaleProgress),
  HandoverConditions: lazyPage(
    async () => (await import('./pages/HandoverConditions/HandoverConditions')).HandoverConditions,
  ),
  OpenAccount: lazyPage(async () => (await import('./pages/OpenAccount/OpenAccount')).OpenAccount),
  Reject: lazyPage(async () => (await import('./pages/Reject/Reject')).Reject),
  IOZPage: lazyPage(async () => (await import('./pages/IOZPage/IOZPage')).IOZPage),
  IOZBaseInfo: lazyPage(async () => (await import('./pages/IOZBaseInfo/IOZBaseInfo')).IOZBaseInfo),
  MultiSelect: lazyPage(async () => (await import('./pages/MultiSelect/MultiSelect')).MultiSelect),
  ContractSelect: lazyPage(
    async () => (await import('./pages/ContractSelect/ContractSelect')).ContractSelect,
  ),
  ContactsList: lazyPage(async () => (await import('./pages/ContactsList/ContactsList')).ContactsList),
  SalesRemarks: lazyPage(async () => (await import('./pages/SalesRemarks/SalesRemarks')).SalesRemarks),
  SalesVisits: lazyPage(async () => (await import('./pages/SalesVisits/SalesVisits')).SalesVisits),
  StatusHistory: lazyPage(async () => (await import('./pages/StatusHistory/StatusHistory')).StatusHistory),
  TaskDetail: lazyPage(async () => (await import('./pages/TaskDetail/TaskDetail')).TaskDetail),
  TaskEdit: lazyPage(async () => (await import('./pages/TaskEdit/TaskEdit')).TaskEdit),
  TaskCreate: lazyPage(async () => (await import('./pages/TaskCreate/TaskCreate')).TaskCreate),
  MapPage: lazyPage(async () => (await import('./pages/MapPage/MapPage')).MapPage),
  MaterialSearch: lazyPage(
    async () => (await import('./pages/MaterialSearch/MaterialSearch')).MaterialSearch,
  ),
  MessageCenter: lazyPage(async () => (await import('./pages/MessageCenter/MessageCenter')).MessageCenter),
};
