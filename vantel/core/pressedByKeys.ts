import type {KeyboardEvent} from 'react';
import type {GestureResponderEvent} from 'react-native';

/** For what is no button of the browser's: Tab comes to it, and Enter and Space press it, but not what it stands in. */
export const pressedByKeys = (onPress: (event: GestureResponderEvent) => void): object => ({
  tabIndex: 0,
  onKeyDown(event: KeyboardEvent) {
    if (event.target !== event.currentTarget || (event.key !== 'Enter' && event.key !== ' ')) return;
    event.preventDefault();
    event.stopPropagation();
    onPress(event as unknown as GestureResponderEvent);
  },
});
