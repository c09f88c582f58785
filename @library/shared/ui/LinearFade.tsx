import {View} from 'react-native';
import {webStyle} from 'vantel/inner';

/** Lets a text run out into its ground. */
export const LinearFade = ({to, width, height}: {to: string; width: number; height: number}) => (
  <View style={webStyle({width, height, backgroundImage: `linear-gradient(to right, transparent, ${to})`})} />
);
