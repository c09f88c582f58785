import appEventBus from '@library/core/eventBus';

/** Back to the home page, whose card loads the visits again. */
export const backToHomePage = () =>
  appEventBus.appNavigateBack({
    appKey: 'ostrel_app',
    routeName: 'HomePage',
    params: {refreshTimestamp: Date.now()},
  });

/** The pages about one merchant, which a plan is made from. */
export const merchantPages = ['CustomerDetail', 'OrderDetail'] as const;
export type MerchantPage = (typeof merchantPages)[number];
export const isMerchantPage = (name: string): name is MerchantPage =>
  (merchantPages as readonly string[]).includes(name);
