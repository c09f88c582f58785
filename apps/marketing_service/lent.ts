import {lazyPage} from '@library/core/navigation';
import type {LentComponents} from '@library/shared/microApp';

/** What the host shows of the app. It stands outside of the app's root. */
export const lent: LentComponents = {
  SystemMessagePage: {
    zornImShareMessageCard: lazyPage(
      async () => (await import('@library/common/module/Message/forApps')).MessageContentCard,
    ),
    zornAuthorityShareMessageCard: lazyPage(
      async () => (await import('./lent/AuthorityMessageCard')).AuthorityMessageCard,
    ),
  },
  homepage: {
    lessonStatistics: lazyPage(async () => (await import('./lent/StudyTiles')).StudyTiles),
  },
};
