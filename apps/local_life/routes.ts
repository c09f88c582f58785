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
    /** For a merchant, or for one whom the user chooses. */
    TaskCreate: {id?: Id; name?: string; activeIndex?: number; from?: string; timeStamp?: number} | void;
  }
}

export const routes: Partial<RouteTable<'local_life'>> = {
  CustomerManage: lazyPage(async () => (await import('./pages/CustomerManage')).CustomerManage),
  TaskDetail: lazyPage(async () => (await import('./pages/TaskDetail')).TaskDetail),
  TaskEdit: lazyPage(async () => (await import('./pages/TaskEdit')).TaskEdit),
  TaskCreate: lazyPage(async () => (await import('./pages/TaskCreate')).TaskCreate),
  MessageCenter: lazyPage(async () => (await import('./pages/MessageCenter')).MessageCenter),
};
