/**
 * The outside staff ("OS") visit merchants, the inside staff ("IS") call them. Each has a pool and a merchant's page of
 * its own.
 */
export type Side = 'OS' | 'IS';

export const views = {
  OS: {page: 'OrderDetail', pool: 'OS私有库'},
  IS: {page: 'CustomerDetail', pool: 'IS私有库'},
} as const satisfies Record<Side, object>;

/** The names of the pages about one merchant. */
export type MerchantPage = (typeof views)[Side]['page'];
export const isMerchantPage = (name: string): name is MerchantPage =>
  Object.values(views).some(({page}) => page === name);
