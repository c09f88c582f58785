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
    /** The user's pool of merchants. */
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
      callback?: (trademarks: readonly Trademark[]) => void;
    } | void;
    /** The page about a merchant for the outside staff. `CustomerDetail` is the inside staff's. */
    OrderDetail: LocalLifeRoutes['CustomerDetail'];
    /** Pages with all records of one kind about a merchant. */
    ContactsList: {opportunityId: Id; contactId?: Id | undefined};
    SalesRemarks: {id: Id};
    SalesVisits: {id: Id};
    StatusHistory: {id: Id};
    SaleProgress: {id: Id; name?: string};
    HandoverConditions: {overConditions?: HandoverConditionFlags | undefined} | void;
    /** `isUnderApproval`: the merchant was rejected before, and that waits for a decision. */
    Reject: {
      id: Id;
      name?: string | undefined;
      type: 'RELEASE' | 'REJECT';
      side?: Side;
      isUnderApproval?: boolean;
    };
    OpenAccount: {id: Id; saleType: 'OS' | 'IS'; from: string; activeIndex?: number};
    IOZPage: {opportunityId: Id};
    /** 1 shows the merchant's accounts, whose ways to sign in can be changed, 2 its former salespeople. */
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
    /** Chooses a place near the user. */
    MapPage: {confirm?: (place: Place) => void; from?: string} | void;
    /** Searches a merchant's account or shop. All further fields are sent with each search. */
    MaterialSearch: {
      key?: SearchKind;
      onSearchCallback?: (kind: SearchKind, found: FoundMerchant) => void;
      [field: string]: unknown;
    } | void;
    /** Without an id the user chooses the merchant. */
    TaskCreate: {id?: Id; name?: string | undefined} | void;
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
