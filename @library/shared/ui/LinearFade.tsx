import {View} from 'react-native';
import {webStyle} from 'vantel/inner';

/** Covers the end of a text with a gradient, so that the text fades into the background. */
export const LinearFade = ({to, width, height}: {to: string; width: number; height: number}) => (
  <View style={webStyle({width, height, backgroundImage: `linear-gradient(to right, transparent, ${to})`})} />
);
