import {type LocationError, ROUGH_POSITION} from '@library/common/location';
import {showNoPositionDialog} from '@library/common/nativeServices';
import {REFUSED_FOR_GOOD} from '@library/common/permissions';
import {tellUnlocated} from './tellUnlocated';

/** Leads the user to the settings if he has refused his position for good, or the exact one. */
export function tellRefused(reason: LocationError | undefined): boolean {
  const isRefused = (reason as unknown) === REFUSED_FOR_GOOD;
  const isRough = reason?.code === ROUGH_POSITION;
  if (isRefused) showNoPositionDialog();
  if (isRough) tellUnlocated(reason);
  return isRefused || isRough;
}
