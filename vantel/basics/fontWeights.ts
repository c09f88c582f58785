import {type StyleProp, StyleSheet, type TextStyle} from 'react-native';

type Weight = '400' | '500' | '600' | '700' | '900' | 'bold' | 'normal';

/** The style that draws each weight on the phone. Many Chinese fonts have no medium weight and draw 500 like 400. */
export const FontWeightConfig: Record<`fontWeight${Weight}`, TextStyle> = StyleSheet.create({
  fontWeight400: {fontWeight: '400'},
  fontWeight500: {fontWeight: '600'},
  fontWeight600: {fontWeight: '600'},
  fontWeight700: {fontWeight: '700'},
  fontWeight900: {fontWeight: '900'},
  fontWeightbold: {fontWeight: '700'},
  fontWeightnormal: {fontWeight: '400'},
});

function weightIn(style: unknown): TextStyle['fontWeight'] {
  if (!Array.isArray(style)) return (style as TextStyle | null | undefined)?.fontWeight;
  for (const part of style.toReversed()) {
    const weight = weightIn(part);
    if (weight) return weight;
  }
  return undefined;
}

/** The style for the weight that a text's own style names. It has to come after that style. */
export const drawnWeight = (style: StyleProp<TextStyle>): TextStyle | undefined =>
  FontWeightConfig[`fontWeight${weightIn(style)}` as keyof typeof FontWeightConfig];
