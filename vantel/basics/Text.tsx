import {Text as PlainText, type TextProps} from 'react-native';
import {CutText} from './CutText';

export type {TextProps};

export function Text({allowFontScaling = true, ...props}: TextProps) {
  const {children, numberOfLines, ellipsizeMode: cut} = props;
  if (numberOfLines === 1 && typeof children === 'string' && (cut === 'head' || cut === 'middle')) {
    return (
      <CutText allowFontScaling={allowFontScaling} {...props} cut={cut}>
        {children}
      </CutText>
    );
  }
  return <PlainText allowFontScaling={allowFontScaling} {...props} />;
}
