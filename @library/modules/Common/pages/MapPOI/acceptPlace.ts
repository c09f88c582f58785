import type {Coordinate, Place} from '@library/common/location';
import {distanceTo} from '@library/shared/location/PlacePicker';
import {Dialog, Toast} from 'vantel';

const alertWithoutTitle = (content: string) => void Dialog.alert({showTitle: false, content});

const isKnown = ({latitude, longitude}: Partial<Coordinate>) => !!latitude && !!longitude;

type Choice = {place: Place; position: Coordinate; radius: number; isInFront: () => boolean};

/** Whether the user can choose the pressed place. Tells him why not. */
export async function acceptPlace({place, position, radius, isInFront}: Choice): Promise<boolean> {
  if (!place.address) {
    alertWithoutTitle('您选择的详细地址不存在，请重新选择！');
    return false;
  }
  if (!radius) return true;
  if (!isKnown(place) || !isKnown(position)) {
    Toast.info('未获取到当前定位，请重试！');
    return false;
  }
  const distance = Number(await distanceTo(position, place));
  if (distance > 0 && distance < radius) return true;
  if (!isInFront()) return false;
  // The notice always names the usual radius, whatever `radius` is.
  alertWithoutTitle('仅支持当前所在范围500米内的定位调整。');
  return false;
}
