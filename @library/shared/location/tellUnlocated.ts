import {type LocationError, ROUGH_POSITION} from '@library/common/location';
import {showNoPositionDialog} from '@library/common/nativeServices';
import {REFUSED_FOR_GOOD} from '@library/common/permissions';
import {Dialog} from 'vantel';

const title = '定位异常';

/** Leads the user to the settings if he has refused his position for good, or the exact one. */
export function tellRefused(reason: LocationError | undefined): boolean {
  const isRefused = (reason as unknown) === REFUSED_FOR_GOOD;
  const isRough = reason?.code === ROUGH_POSITION;
  if (isRefused) showNoPositionDialog();
  if (isRough) Dialog.alert({title, content: reason.message});
  return isRefused || isRough;
}

/** An `onFailure` for pages that can't do without a position. */
export function tellUnlocated(reason: LocationError) {
  if (reason.code === ROUGH_POSITION) return void tellRefused(reason);
  const content = '定位异常，无法获取当前位置，请确认定位授权且设备开启GPS';
  Dialog.alert({title, content, onOk: () => void tellRefused(reason)});
}
