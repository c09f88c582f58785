import {useSyncExternalStore} from 'react';

const wide = matchMedia('(orientation: landscape)');
// Some browsers made of Safari's engine lack it.
const orientation = screen.orientation as ScreenOrientation | undefined;

/** Whether the phone lies on its side. An open keyboard alone can make the page wider than high, too. */
const isLying = () => wide.matches && !orientation?.type.startsWith('portrait');

function watch(turned: () => void) {
  const sources = [wide, orientation];
  for (const source of sources) source?.addEventListener('change', turned);
  return () => {
    for (const source of sources) source?.removeEventListener('change', turned);
  };
}

/** Whether the phone lies on its side, so that nothing needs to be turned for it. */
export const useLying = () => useSyncExternalStore(watch, isLying);

/**
 * A phone that lies on its side has its edges at the app's sides, where no page leaves room, so the browser keeps the
 * whole app clear of them.
 */
export function watchTurning() {
  const viewport = document.querySelector<HTMLMetaElement>('meta[name=viewport]');
  if (!viewport) return;
  const fit = () => {
    viewport.content = viewport.content.replace(/(?<=viewport-fit=)\w+/, isLying() ? 'contain' : 'cover');
  };
  fit();
  watch(fit);
}
