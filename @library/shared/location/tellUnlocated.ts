import {type LocationError, ROUGH_POSITION} from '@library/common/location';
import {Dialog} from 'vantel';

/** An `onFailure` for pages that can't do without a position. */
export const tellUnlocated = ({code, message}: LocationError) =>
  void Dialog.alert({
    title: '定位异常',
    content: code === ROUGH_POSITION ? message : '定位异常，无法获取当前位置，请确认定位授权且设备开启GPS',
  });
