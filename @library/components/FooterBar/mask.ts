import {StoreEmitter} from '@library/core/store';
import {onUserReset} from '@library/core/userReset';

const DIMMED = 'rgba(52, 51, 59, 0.4)';

/** The colour that lies over the tabs. */
export const maskColor$ = new StoreEmitter<string | null>(null);

/** Darkens the tabs while something is open above the page. */
export const footerMask = {
  show: (color = DIMMED) => maskColor$.emit(color),
  hide: () => maskColor$.emit(null),
};

onUserReset(footerMask.hide);
