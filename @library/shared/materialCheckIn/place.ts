import type {Place} from '@library/common/location';
import type {Position} from '@library/shared/location';

/** The place of a sign-in. Without coordinates the form can't be sent. */
export type SignPlace = {name: string; address: string; lat?: number; lon?: number};

/** The place that the user has chosen, or else the phone's position. */
export function placeOf(located: Position, picked?: Place): SignPlace {
  if (picked) {
    const {name, address, latitude, longitude} = picked;
    return {name, address, lat: latitude, lon: longitude};
  }
  if (located.phase === 'locating') return {name: '获取当前定位中', address: ''};
  if (located.phase === 'failed') return {name: '无法获取当前定位', address: '点击重新定位'};
  const {POIName, AOIName, formattedAddress, latitude, longitude} = located.data;
  const coordinates = latitude && longitude ? `坐标位置（${longitude},${latitude}）` : '无法获取当前定位';
  return {
    name: POIName || AOIName || coordinates,
    address: formattedAddress || '',
    lat: latitude,
    lon: longitude,
  };
}
