import {useEffect, useEffectEvent} from 'react';
import {channelEvents} from '../events';

/** Reports that a page is opened and, unless `reportsStay` is false, at its end how long it was there. */
export function usePageReport(cardName: string, cardCode: string, reportsStay = true) {
  const place = {cardName, cardCode};
  const reportView = useEffectEvent(() => channelEvents.reportPagePV(place));
  const reportStay = useEffectEvent((since: number) => {
    if (reportsStay) channelEvents.reportTimeDuration(place, Date.now() - since);
  });
  useEffect(() => {
    reportView();
    const opened = Date.now();
    return () => reportStay(opened);
  }, []);
}
