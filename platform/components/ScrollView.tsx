import type {Ref} from 'react';
import type {ScrollView as Area, ScrollViewProps} from 'react-native';
import {Keyboard, ScrollView as PlainArea} from 'react-native-web';

/**
 * Lets only a finger's drag close the keyboard: by it the area becomes the responder. The browser's areas close it at
 * any scroll event, also when rows go away while the user types.
 */
export const closedByDrag = ({keyboardDismissMode}: ScrollViewProps): ScrollViewProps =>
  keyboardDismissMode === 'on-drag' ? {keyboardDismissMode: 'none', onResponderGrant: Keyboard.dismiss} : {};

export const ScrollView = (props: ScrollViewProps & {ref?: Ref<Area>}) => (
  <PlainArea {...props} {...closedByDrag(props)} />
);
