import {errorReport} from '@library/common/monitoring';
import {ViewShot} from '@library/common/nativeServices';
import type {Id} from '@library/core/id';
import {PageContext} from '@library/core/navigation';
import {useOneAtATime} from '@library/shared/data';
import {tellFailure} from '@library/shared/http';
import {type PosterAction, PosterPreview, sendPoster, useCapture, useWaiting} from '@library/shared/share';
import {useCallback, useEffect, useRef, useState} from 'react';
import {cardAnalytics} from '../../analytics/cardEvents';
import {ownCard} from '../useOwnCard';

const reports: Partial<Record<PosterAction, (employeeId: Id) => void>> = {
  weixin: cardAnalytics.collectSharePosterWeiXin,
  timeline: cardAnalytics.collectSharePosterTimeLine,
};

/** A poster, with its token and the version of the card. If a part is missing, it can be sent, but isn't used again. */
type Made = {g: string; version: number; isWhole: boolean; file: Promise<string | undefined>};

/**
 * The poster of the user's card: drawn when it is first needed, and anew after `forget`. Draw `view` on the page that
 * uses the hook: the poster opens above any other page.
 */
export function useCardPoster(employeeId: Id, shareToken: () => Promise<string>) {
  const {take, stage} = useCapture();

  const made = useRef<Made>(undefined);
  const forget = useCallback(() => {
    const old = made.current;
    made.current = undefined;
    old?.file.then(
      file => void (file && ViewShot.releaseCapture(file)),
      () => {},
    );
  }, []);
  useEffect(() => forget, [forget]);

  const make = async () => {
    const g = await shareToken();
    const version = ownCard.count.value;
    const last = made.current;
    if (last?.isWhole && last.g === g && last.version === version) return last;
    forget();
    // Loaded only here, as pages that don't share a card need no code for posters.
    const drawing = import('./drawCardPoster').then(({drawCardPoster}) =>
      drawCardPoster(take, employeeId, g, () => (own.isWhole = false)),
    );
    const own: Made = {g, version, isWhole: true, file: drawing};
    made.current = own;
    drawing.catch(() => {
      if (made.current === own) made.current = undefined;
    });
    return own;
  };

  const [shown, setShown] = useState<string>();
  const {wait, sign} = useWaiting('加载中...');
  const [withPoster] = useOneAtATime(async (use: (file: string) => void) => {
    try {
      const file = await wait(make().then(own => own.file));
      if (file) use(file);
    } catch (error) {
      errorReport(error, {position: 'Marketing_tools_CardPoster', report_only: '1'});
      tellFailure(error, '生成海报异常');
    }
  });

  const view = (
    // It closes with the page that it is offered over, which may be another one than its owner's.
    <PageContext value={null}>
      {stage}
      {sign}
      <PosterPreview
        title="名片海报"
        poster={shown ? {file: shown} : undefined}
        onClose={() => setShown(undefined)}
        onAction={action => reports[action]?.(employeeId)}
      />
    </PageContext>
  );
  return {
    view,
    offer: () => void withPoster(setShown),
    save: () => void withPoster(file => void sendPoster('save', {file})),
    forget,
    /** Draws the poster ahead of time. A failure isn't told. */
    prepare: () => void make().catch(() => {}),
  };
}
