import type {TextStyle} from 'react-native';

type Weight = '400' | '500' | '600' | '700' | '900' | 'bold' | 'normal';

/** What draws a weight on the phone. A browser draws each as it is asked to, so `Text` has nothing to correct. */
export const FontWeightConfig: Record<`fontWeight${Weight}`, TextStyle> = {
  fontWeight400: {fontWeight: '400'},
  fontWeight500: {fontWeight: '500'},
  fontWeight600: {fontWeight: '600'},
  fontWeight700: {fontWeight: '700'},
  fontWeight900: {fontWeight: '900'},
  fontWeightbold: {fontWeight: '700'},
  fontWeightnormal: {fontWeight: '400'},
};
