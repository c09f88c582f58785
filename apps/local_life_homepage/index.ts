import {lazyPage} from '@library/core/navigation';
import {startMicroApp} from '@library/shared/microApp';

/** What the home page shows of `local_life`: a bundle of its own, so that it brings none of the app's pages. */
startMicroApp({
  appKey: 'local_life',
  lent: {
    homepage: {
      taskRecord: lazyPage(async () => (await import('./TaskRecordCard')).TaskRecordCard),
    },
  },
});
