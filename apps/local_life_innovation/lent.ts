import {lazyPage} from '@library/core/navigation';
import type {LentComponents} from '@library/shared/microApp';

export const lent: LentComponents = {
  homepage: {
    bd_notification_summary: lazyPage(
      async () => (await import('./card/CustomerWarningCard')).CustomerWarningCard,
    ),
  },
};
