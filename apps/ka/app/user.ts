import type {settings} from '../settings';

export type {SaleEmployee, SaleUserInfo} from '@library/shared/services/sales';

/** A feature that the user may use. The smaller its priority, the further in front it stands among others. */
export type AuthCodeItem = {readonly code: string; readonly priority?: number};

/** Our names for such features. */
export type AuthCode = keyof typeof settings.salesRights;
