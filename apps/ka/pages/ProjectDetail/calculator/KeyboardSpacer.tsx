import {useKeyboard} from '@library/shared/ui';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {webStyle} from 'vantel/inner';

type KeyboardSpacerProps = {
  /** Room in addition to the keyboard's height. */
  topInsets?: number;
  keyBoardChanged?: (height: number) => void;
  style?: StyleProp<ViewStyle>;
};

/** Keeps what stands above it clear of the keyboard. */
export function KeyboardSpacer({topInsets = 0, keyBoardChanged, style}: KeyboardSpacerProps) {
  const {keyboardHeight} = useKeyboard({
    offsetOf: () => topInsets,
    onKeyboardDidShow: keyBoardChanged,
    onKeyboardDidHide: () => keyBoardChanged?.(0),
  });
  return <View style={[styles.spacer, style, {height: keyboardHeight}]} />;
}

const styles = StyleSheet.create({
  spacer: webStyle({width: '100%', transitionProperty: 'height', transitionDuration: '500ms'}),
});
