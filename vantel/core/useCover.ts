import {coverPage, currentFocus, noFocus} from '@platform/overlays';
import {elementOf} from '@platform/dom/webStyle';
import {type RefObject, useEffect, useLayoutEffect, useRef} from 'react';
import type {View} from 'react-native';
import {useBackKey} from './useBackKey';

/** While an overlay is open, neither the back key nor the focus gets to what lies below its mask. */
export function useCover(isOpen: boolean, mask: RefObject<View | null>, press?: () => void) {
  useBackKey(isOpen, mask, press);
  const before = useRef(noFocus);
  // Before the overlay's effects, because one of its fields may take the focus.
  useLayoutEffect(() => {
    if (isOpen) before.current = currentFocus();
  }, [isOpen]);
  useEffect(() => (isOpen ? coverPage(elementOf(mask.current), before.current) : undefined), [isOpen, mask]);
}
