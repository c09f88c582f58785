import {usePageNavigation, useOnceInFront} from '@library/core/navigation';
import {useOneAtATime} from '@library/shared/data';
import {isCancelled} from '@library/shared/http';
import {tellRefused, usePosition} from '@library/shared/location';
import {useWorkToast} from '@library/shared/ui';
import {Toast} from 'vantel';
import {gateway} from '../api/gateway';
import {collectCheckInLocationFetchError} from './events';
import type {VisitLocation} from './model';
import {hasPlace, type Judged, validateSubmit} from './rules';

/** The phone's position with its address. */
export function useVisitPlace() {
  const position = usePosition({
    requestByUser: true,
    description: '获取您的位置由于签到打卡',
    onFailure(reason) {
      collectCheckInLocationFetchError();
      tellRefused(reason);
    },
  });
  const place: VisitLocation | undefined =
    position.phase === 'ready'
      ? {
          address: position.data.formattedAddress,
          latitude: position.data.latitude,
          longitude: position.data.longitude,
        }
      : undefined;
  return {place, again: position.again};
}

type Signing = {
  /** The name of the action: "签到" or "签退". */
  word: string;
  send: (place: VisitLocation) => Promise<unknown>;
  onFailed: () => void;
  locateAgain: () => void;
};

/** Sends a visit once it is complete, one at a time, and then leaves the page if it is still open. */
export function useSigning({word, send, onFailed, locateAgain}: Signing) {
  const {navigatePrev} = usePageNavigation<'ka'>();
  // The form must close once it can: a form that stays open could send the visit again.
  const onceInFront = useOnceInFront();
  const during = useWorkToast();
  const [submit] = useOneAtATime(
    async (judged: Judged) => {
      const {locationInfo} = judged;
      if (!hasPlace(locationInfo)) locateAgain();
      if (!validateSubmit(judged) || !locationInfo) return;
      try {
        await during(`正在${word}`, send(locationInfo));
      } catch (error) {
        gateway.tell(error);
        if (!isCancelled(error)) onFailed();
        return;
      }
      onceInFront(navigatePrev);
      Toast.success(`${word}成功`);
    },
    {sendsPage: true},
  );
  return submit;
}
