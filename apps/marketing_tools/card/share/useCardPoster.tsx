import {errorReport} from '@library/common/monitoring';
import {ViewShot} from '@library/common/nativeServices';
import type {Id} from '@library/core/id';
import {once, useOneAtATime} from '@library/shared/data';
import {tellFailure} from '@library/shared/http';
import {type PosterAction, PosterPreview, sendPoster, useCapture, useWaiting} from '@library/shared/share';
import {useEffect, useState} from 'react';
import {cardAnalytics} from '../../analytics/cardEvents';
import {ownCard} from '../useOwnCard';
import {fetchCardToken} from './useCardToken';

const reports: Partial<Record<PosterAction, (employeeId: Id) => void>> = {
  weixin: cardAnalytics.collectSharePosterWeiXin,
  timeline: cardAnalytics.collectSharePosterTimeLine,
};

/** The poster of the user's card: drawn when it is first needed, and anew once the card has changed. */
export function useCardPoster(employeeId: Id, shareToken = () => fetchCardToken(employeeId)) {
  const {take, stage} = useCapture();
  const [draw] = useState(() =>
    once(
      async () => {
        const g = await shareToken();
        // Loaded only here, as pages that don't share a card need no code for posters.
        const {drawCardPoster} = await import('./drawCardPoster');
        return drawCardPoster(take, employeeId, g);
      },
      // One that lacks a part can be sent, but isn't used again.
      {isKept: poster => poster.isWhole},
    ),
  );
  useEffect(() => {
    const forget = () => {
      draw.known().then(
        poster => void (poster?.file && ViewShot.releaseCapture(poster.file)),
        () => {},
      );
      draw.forget();
    };
    const endListening = ownCard.count.subscribe(forget);
    return () => {
      endListening();
      forget();
    };
  }, [draw]);

  const [shown, setShown] = useState<string>();
  const {wait, sign} = useWaiting('加载中...');
  const [withPoster] = useOneAtATime(async (use: (file: string) => void) => {
    try {
      const poster = await wait(draw());
      if (poster?.file) use(poster.file);
    } catch (error) {
      errorReport(error, {position: 'Marketing_tools_CardPoster', report_only: '1'});
      tellFailure(error, '生成海报异常');
    }
  });

  // Each save is a further picture in the gallery.
  const [save] = useOneAtATime((file: string) => sendPoster('save', {file}));

  const view = (
    <>
      {stage}
      {sign}
      <PosterPreview
        title="名片海报"
        poster={shown ? {file: shown} : undefined}
        onClose={() => setShown(undefined)}
        onAction={action => reports[action]?.(employeeId)}
      />
    </>
  );
  return {
    /** Has to be drawn on the page. */
    view,
    offer: () => void withPoster(setShown),
    save: () => void withPoster(file => void save(file)),
    /** Draws the poster ahead of time. A failure isn't told. */
    prepare: () => void draw().catch(() => {}),
  };
}
