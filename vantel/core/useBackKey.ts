import {isDrawn} from '@platform/overlays';
import {elementOf} from '@platform/dom/webStyle';
import {isSystemDialogOpen} from '@platform/dialogs/systemDialog';
import {type RefObject, useEffect, useEffectEvent} from 'react';
import {BackHandler, type View} from 'react-native';

/** Whether the overlay is visible. One that fills its parent may lie on a page that is covered. */
const isSeen = (overlay: View | null) => isDrawn(elementOf(overlay));

const openOverlays = new Set<RefObject<View | null>>();

/** Whether an overlay or a system dialog lies above the page in front. */
export const isCovered = () => isSystemDialogOpen() || [...openOverlays].some(({current}) => isSeen(current));

/**
 * While an overlay is open, the phone's back key does what a press beside it does, and leaves the page below alone.
 * Of several, the one that was opened last takes the press.
 */
export function useBackKey(isOpen: boolean, overlay: RefObject<View | null>, press?: () => void) {
  const take = useEffectEvent(() => {
    if (!isSeen(overlay.current)) return false;
    press?.();
    return true;
  });
  useEffect(() => {
    if (!isOpen) return;
    const listener = BackHandler.addEventListener('hardwareBackPress', () => take());
    openOverlays.add(overlay);
    return () => {
      listener.remove();
      openOverlays.delete(overlay);
    };
  }, [isOpen, overlay]);
}
