import type {PageName} from '@library/core/navigation';
import {useOnceInSight} from '@library/shared/data';
import {useEffect, useEffectEvent, useRef} from 'react';
import {useSelector} from 'react-redux';
import type {CrmState} from '.';

const useChanges = (page: PageName<'crm'>) =>
  useSelector(({common}: CrmState) => common.refreshInfo[page] ?? 0);

/** For `refresh` of all that the page loads: a new value when the user sees the page again after a change. */
export const useChangesOf = (page: PageName<'crm'>) => useOnceInSight(useChanges(page));

/**
 * Reloads a page when the user sees it again after a change. Each open list remembers the change up to which it has
 * loaded.
 */
export const useReloadWhenAsked = (page: PageName<'crm'>, reload: () => void) =>
  useReloadAfter(useChanges(page), reload);

/** Reloads a page when `changes` has grown and the user sees the page again. */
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
