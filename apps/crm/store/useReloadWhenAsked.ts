import type {PageName} from '@library/core/navigation';
import {useOnceInSight} from '@library/shared/data';
import {useEffect, useEffectEvent, useRef} from 'react';
import {useSelector} from 'react-redux';
import type {CrmState} from '.';

/**
 * Loads a page anew when the user sees it again after something of it has changed. Several lists can be open: each
 * remembers for itself up to which change it has loaded.
 */
export const useReloadWhenAsked = (page: PageName<'crm'>, reload: () => void) =>
  useReloadAfter(
    useSelector(({common}: CrmState) => common.refreshInfo[page] ?? 0),
    reload,
  );

/** The same for changes that somebody else counts. */
export function useReloadAfter(changes: number, reload: () => void) {
  const asked = useOnceInSight(changes);
  const loaded = useRef(asked);
  const run = useEffectEvent(reload);
  useEffect(() => {
    if (loaded.current === asked) return;
    loaded.current = asked;
    run();
  }, [asked]);
}
