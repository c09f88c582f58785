import appEventBus from '@library/core/eventBus';

/** Returns to the home page, whose card then loads the visits again. */
export const backToHomePage = () =>
  appEventBus.appNavigateBack({
    appKey: 'ostrel_app',
    routeName: 'HomePage',
    params: {refreshTimestamp: Date.now()},
  });
