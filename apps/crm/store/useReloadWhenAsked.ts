import {type PageName, usePageInFront} from '@library/core/navigation';
import {useEffect, useEffectEvent, useRef} from 'react';
import {useSelector} from 'react-redux';
import type {CrmState} from '.';

/**
 * Loads a page anew when the user sees it again after something of it has changed. Several lists can be open: each
 * remembers for itself up to which change it has loaded.
 */
export function useReloadWhenAsked(page: PageName<'crm'>, reload: () => void) {
  const asked = useSelector(({common}: CrmState) => common.refreshInfo[page] ?? 0);
  const {isInFront} = usePageInFront();
  const loaded = useRef(asked);
  const run = useEffectEvent(reload);
  useEffect(() => {
    if (!isInFront || loaded.current === asked) return;
    loaded.current = asked;
    run();
  }, [isInFront, asked]);
}
