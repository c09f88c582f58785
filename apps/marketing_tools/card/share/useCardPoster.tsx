import {errorReport} from '@library/common/monitoring';
import {ViewShot} from '@library/common/nativeServices';
import type {Id} from '@library/core/id';
import {getCurrentRoute, type NavState, useOpenSheet, PageContext} from '@library/core/navigation';
import {useHostStore} from '@library/core/store';
import {useOneAtATime} from '@library/shared/data';
import {tellFailure} from '@library/shared/http';
import {
  inTime,
  type PosterAction,
  PosterPreview,
  sendPoster,
  showing,
  useCapture,
  useGivingUp,
} from '@library/shared/share';
import {ModalLoading} from '@library/shared/ui';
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
  const {getState} = useHostStore();
  const pageInFront = () => getCurrentRoute((getState() as {nav: NavState}).nav).id;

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
  const [isDrawing, setDrawing] = useState(false);
  const {wait, giveUp} = useGivingUp();
  const [withPoster] = useOneAtATime(async (use: (file: string) => void) => {
    const page = pageInFront();
    const isHere = () => pageInFront() === page;
    try {
      const poster = make();
      const file = await showing(
        isRunning => setDrawing(isRunning && isHere()),
        wait(inTime(poster.then(own => own.file))),
      );
      // The card may have been changed meanwhile.
      if (file && isHere() && made.current === (await poster)) use(file);
    } catch (error) {
      errorReport(error, {position: 'Marketing_tools_CardPoster', report_only: '1'});
      if (isHere()) tellFailure(error, '生成海报异常');
    }
  });

  const view = (
    // It closes with the page that it is offered over, which may be another one than its owner's.
    <PageContext value={null}>
      {stage}
      <Drawing isShown={isDrawing} onClose={() => setDrawing(false)} onCancel={giveUp} />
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

type DrawingProps = {isShown: boolean; onClose: () => void; onCancel: () => void};

function Drawing({isShown, onClose, onCancel}: DrawingProps) {
  useOpenSheet(isShown, onClose);
  return <ModalLoading visible={isShown} text="加载中..." onCancel={onCancel} />;
}
