import {lazyPage, type RouteTable} from '@library/core/navigation';

type Id = number | string;

declare global {
  interface LocalLifeRoutes {
    TaskEdit: {planId: Id; oppoId: Id; isAlreadySignin?: boolean};
    /** The merchants of the user. */
    CustomerManage: void;
    CustomerSearch: void;
    OpportunityCreate: void;
    /** A merchant, for those who meet him. */
    OrderDetail: LocalLifeRoutes['CustomerDetail'];
    /** All that there is of one kind about a merchant. */
    ContactsList: {opportunityId: Id; contactId?: Id | undefined};
    SalesRemarks: {id: Id};
    SalesVisits: {id: Id; activeIndex?: number};
    StatusHistory: {id: Id};
    SaleProgress: {id: Id; name?: string};
    Reject: {id: Id; type: 'RELEASE' | 'REJECT'};
    OpenAccount: {id: Id; saleType: 'OS' | 'IS'; from: string};
    IOZPage: {opportunityId: Id};
    /** For a merchant, or for one whom the user chooses. */
    TaskCreate: {id?: Id; name?: string; activeIndex?: number; from?: string; timeStamp?: number} | void;
  }
}

export const routes: Partial<RouteTable<'local_life'>> = {
  CustomerManage: lazyPage(async () => (await import('./pages/CustomerManage')).CustomerManage),
  OrderDetail: lazyPage(async () => (await import('./pages/MerchantDetail')).OrderDetail),
  CustomerDetail: lazyPage(async () => (await import('./pages/MerchantDetail')).CustomerDetail),
  Reject: lazyPage(async () => (await import('./pages/Reject')).Reject),
  TaskDetail: lazyPage(async () => (await import('./pages/TaskDetail')).TaskDetail),
  TaskEdit: lazyPage(async () => (await import('./pages/TaskEdit')).TaskEdit),
  TaskCreate: lazyPage(async () => (await import('./pages/TaskCreate')).TaskCreate),
  MessageCenter: lazyPage(async () => (await import('./pages/MessageCenter')).MessageCenter),
};
