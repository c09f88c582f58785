import {View, type ViewStyle} from 'react-native';

/** Lets a text run out into its ground. */
export const LinearFade = ({to, width, height}: {to: string; width: number; height: number}) => (
  <View
    style={{width, height, backgroundImage: `linear-gradient(to right, transparent, ${to})`} as ViewStyle}
  />
);
