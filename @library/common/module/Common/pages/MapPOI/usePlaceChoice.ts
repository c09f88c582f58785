import type {Place} from '@library/common/location';
import appEventBus from '@library/core/eventBus';
import {useEffect, useRef} from 'react';
import {Dialog, Toast} from 'vantel';
import {distanceTo} from './PlaceRow';
import type {UserPosition} from './placeSearch';

/** What the notices name, whatever the radius. */
const DISTANCE_LIMIT = 500;

const alertWithoutTitle = (content: string) => void Dialog.alert({showTitle: false, content});

const isKnown = ({latitude, longitude}: {latitude?: number; longitude?: number}) => !!latitude && !!longitude;

type Choice = {radius: number; position: UserPosition; confirm?: (place: Place) => void};

/** Takes the place that the user presses, if he may have it, and leaves the page. */
export function usePlaceChoice({radius, position, confirm}: Choice) {
  // One choice for each opening, and none any more once the user has left.
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const take = (place: Place) => {
    if (!isOpen.current) return;
    isOpen.current = false;
    confirm?.(place);
    appEventBus.appNavigateBack(-1);
  };

  return async (place: Place, shownDistance: number | undefined) => {
    if (radius && shownDistance !== undefined && shownDistance > radius) {
      return void Toast.info(`请选择${DISTANCE_LIMIT}米之内的地点`);
    }
    if (!place.address) return alertWithoutTitle('您选择的详细地址不存在，请重新选择！');
    if (!radius) return take(place);
    if (!isKnown(place) || !isKnown(position)) return void Toast.info('未获取到当前定位，请重试！');
    const distance = Number(await distanceTo(position, place));
    if (distance > 0 && distance < radius) take(place);
    else if (isOpen.current) alertWithoutTitle(`仅支持当前所在范围${DISTANCE_LIMIT}米内的定位调整。`);
  };
}
