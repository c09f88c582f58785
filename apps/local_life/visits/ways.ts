import appEventBus from '@library/core/eventBus';

/** Back to the home page, whose card loads the visits again. */
export const backToHomePage = () =>
  appEventBus.appNavigateBack({
    appKey: 'ostrel_app',
    routeName: 'HomePage',
    params: {refreshTimestamp: Date.now()},
  });
