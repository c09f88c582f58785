import type {KeyboardEvent} from 'react';
import {type GestureResponderEvent, Text as PlainText, type TextProps} from 'react-native';
import {CutText} from './CutText';
import {drawnWeight} from './fontWeights';

export type {TextProps};

/** Makes a text work with the keyboard, as the browser's buttons do. */
const pressedByKeys = (onPress: (event: GestureResponderEvent) => void): object => ({
  tabIndex: 0,
  onKeyDown(event: KeyboardEvent) {
    if (event.key !== 'Enter' && event.key !== ' ') return;
    event.preventDefault();
    // A pressable view around the text must not be pressed, too.
    event.stopPropagation();
    onPress(event as unknown as GestureResponderEvent);
  },
});

export function Text({allowFontScaling = true, style, ...props}: TextProps) {
  const {children, numberOfLines, ellipsizeMode: cut, onPress, role = props.accessibilityRole} = props;
  const drawn = {
    allowFontScaling,
    ...props,
    ...(onPress && (role === 'link' || role === 'tab') && pressedByKeys(onPress)),
    style: [style, drawnWeight(style)],
  };
  if (numberOfLines && typeof children === 'string' && (cut === 'head' || cut === 'middle')) {
    return (
      <CutText {...drawn} cut={cut}>
        {children}
      </CutText>
    );
  }
  return <PlainText {...drawn} />;
}
