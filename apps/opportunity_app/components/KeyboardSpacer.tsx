import {SAFE_AREA_CONSTANTS} from '@library/common/platformUtils';
import {keyboardOffset, useKeyboard} from '@library/shared/ui';
import type {StyleProp, ViewStyle} from 'react-native';
import {View} from 'vantel';
import {settings} from '../settings';

const offsetOf = (model: string) =>
  settings.highKeyboardModels.split(',').includes(model || '-') ? 90 : keyboardOffset(model);

type KeyboardSpacerProps = {
  topInsets?: number;
  keyBoardChanged?: (height: number) => void;
  style?: StyleProp<ViewStyle>;
};

/** Lets the last fields of a page be scrolled above the keyboard. */
export function KeyboardSpacer({
  topInsets = -SAFE_AREA_CONSTANTS.bottom_height,
  keyBoardChanged,
  style,
}: KeyboardSpacerProps) {
  const roomFor = (keyboard: number) => (keyboard ? Math.max(0, keyboard + topInsets) : 0);
  const {keyboardHeight} = useKeyboard({
    offsetOf,
    onKeyboardDidShow: height => keyBoardChanged?.(roomFor(height)),
    onKeyboardDidHide: () => keyBoardChanged?.(0),
  });
  return <View style={[{height: roomFor(keyboardHeight), width: '100%'}, grows, style]} />;
}

const grows = {transitionProperty: 'height', transitionDuration: '500ms'} as ViewStyle;
