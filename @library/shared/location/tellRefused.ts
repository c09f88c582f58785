import {showNoPositionDialog} from '@library/common/nativeServices';
import {REFUSED_FOR_GOOD} from '@library/common/permissions';

/** Leads the user to the settings if the position is missing because he has refused it for good. */
export function tellRefused(reason: unknown): boolean {
  const isRefused = reason === REFUSED_FOR_GOOD;
  if (isRefused) showNoPositionDialog();
  return isRefused;
}
