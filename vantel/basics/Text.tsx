import {Text as PlainText, type TextProps} from 'react-native';
import {CutText} from './CutText';
import {drawnWeight} from './fontWeights';

export type {TextProps};

export function Text({allowFontScaling = true, style, ...props}: TextProps) {
  const {children, numberOfLines, ellipsizeMode: cut} = props;
  const drawn = [style, drawnWeight(style)];
  if (numberOfLines === 1 && typeof children === 'string' && (cut === 'head' || cut === 'middle')) {
    return (
      <CutText allowFontScaling={allowFontScaling} {...props} style={drawn} cut={cut}>
        {children}
      </CutText>
    );
  }
  return <PlainText allowFontScaling={allowFontScaling} {...props} style={drawn} />;
}
