import {lazyPage} from '@library/core/navigation';
import type {LentComponents} from '@library/shared/microApp';

/** The components for pages of the host, by their codes. */
export const lent: LentComponents = {
  mypage: {
    UserBusinessCard: lazyPage(async () => (await import('./card/row/UserBusinessCard')).UserBusinessCard),
  },
  MessagePage: {
    customerTrends: lazyPage(async () => (await import('./pages/CustomerTrends/LentRadar')).LentRadar),
  },
};
