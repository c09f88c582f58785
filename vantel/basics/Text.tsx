import {Text as PlainText, type TextProps} from 'react-native';

export type {TextProps};

export function Text({allowFontScaling = true, ...props}: TextProps) {
  return <PlainText allowFontScaling={allowFontScaling} {...props} />;
}
