import {BottomSheet, type BottomSheetProps} from '@library/shared/ui';
import {useEffect, useRef} from 'react';
import type {TextInput} from 'react-native';

/** A tall sheet for a list or a search. It keeps its content when it is closed. */
export const SearchDrawer = (props: BottomSheetProps) => (
  <BottomSheet keepContent cancelText="关闭" height={window => window - 111} {...props} />
);

/** The height of a sheet that covers the whole screen. */
export const wholeScreen = (window: number) => window;

/**
 * Puts the cursor into the drawer's field at each opening: `getRef={useFocusOnOpen(isOpen)}`. With `autoFocus`, a kept
 * field would get it only once.
 */
export function useFocusOnOpen(isOpen: boolean) {
  const field = useRef<TextInput>(undefined);
  useEffect(() => {
    if (isOpen) field.current?.focus();
  }, [isOpen]);
  return (made: TextInput) => void (field.current = made);
}
