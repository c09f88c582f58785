import {useState} from 'react';
import {Image, type ImageSourcePropType, type ImageStyle, type StyleProp} from 'react-native';
import {defaultAvatar} from '../theme/pictures';

export const AvatarSizeEnum = {lg: 'lg', md: 'md', sm: 'sm', xs: 'xs', mini: 'mini', xxs: 'xxs'} as const;
export type AvatarSize = keyof typeof AvatarSizeEnum;

const sides: Record<AvatarSize, number> = {lg: 64, md: 48, sm: 40, xs: 32, mini: 24, xxs: 16};

export type AvatarProps = {
  source?: ImageSourcePropType;
  type?: 'circle' | 'square';
  size?: AvatarSize;
  style?: StyleProp<ImageStyle>;
};

/** Shows the picture that it begins with; pages give it another `key` for another person. */
export function Avatar({source = defaultAvatar, type = 'circle', size = 'lg', style}: AvatarProps) {
  const [picture, setPicture] = useState(source);
  const side = sides[size];
  const look = {width: side, height: side, borderRadius: type === 'circle' ? side / 2 : side / 8};
  return (
    <Image
      source={picture}
      defaultSource={defaultAvatar}
      style={[look, style]}
      onError={() => setPicture(defaultAvatar)}
    />
  );
}
