/** Those who meet merchants ("OS") and those who call them ("IS") have their own merchants, and their own view of each. */
export type Side = 'OS' | 'IS';

export const views = {
  OS: {page: 'OrderDetail', pool: 'OS私有库'},
  IS: {page: 'CustomerDetail', pool: 'IS私有库'},
} as const satisfies Record<Side, object>;

/** The pages about one merchant, which a plan is made from. */
export type MerchantPage = (typeof views)[Side]['page'];
export const isMerchantPage = (name: string): name is MerchantPage =>
  Object.values(views).some(({page}) => page === name);
