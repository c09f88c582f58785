import {usePageInFront} from '@library/core/navigation';
import {useStayTimer} from '@library/shared/analytics';
import {useEffect, useEffectEvent} from 'react';
import {channelEvents} from '../events';

/** Reports that a page is seen and, unless `reportsStay` is false, for how long. */
export function usePageReport(cardName: string, cardCode: string, reportsStay = true) {
  const place = {cardName, cardCode};
  const {isInFront} = usePageInFront();
  const reportView = useEffectEvent(() => channelEvents.reportPagePV(place));
  useEffect(() => reportView(), []);
  useStayTimer({
    active: isInFront && reportsStay,
    least: 0,
    onStay: seconds => channelEvents.reportTimeDuration(place, Math.round(seconds * 1000)),
  });
}
