import {Text as PlainText, type TextProps} from 'react-native';
import {pressedByKeys} from '../core/pressedByKeys';
import {CutText} from './CutText';
import {drawnWeight} from './fontWeights';

export type {TextProps};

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
