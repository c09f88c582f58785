import {lazyPage} from '@library/core/navigation';
import {startMicroApp} from '@library/shared/microApp';

/**
 * Registers the card that `local_life` lends to the home page. It is a bundle of its own, so that the home page loads
 * none of the app's pages.
 */
startMicroApp({
  appKey: 'local_life',
  lent: {
    homepage: {
      taskRecord: lazyPage(async () => (await import('./TaskRecordCard')).TaskRecordCard),
    },
  },
});
