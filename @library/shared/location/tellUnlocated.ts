import {Dialog} from 'vantel';

/** For whoever needs a position and gets none, as the `onFailure` of a search. */
export const tellUnlocated = () =>
  void Dialog.alert({
    title: '定位异常',
    content: '定位异常，无法获取当前位置，请确认定位授权且设备开启GPS',
  });
