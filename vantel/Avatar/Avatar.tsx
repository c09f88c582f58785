import {useState} from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type ImageURISource,
  type StyleProp,
} from 'react-native';
import {defaultAvatar} from '../theme/pictures';
import type {Kit} from '../core/kit';

export const AvatarSizeEnum = {lg: 'lg', md: 'md', sm: 'sm', xs: 'xs', mini: 'mini', xxs: 'xxs'} as const;
export type AvatarSize = keyof typeof AvatarSizeEnum;

export type AvatarProps<Type = 'circle' | 'square', Size = AvatarSize> = {
  source?: ImageSourcePropType;
  /** Shown when there is no picture, or it can't be loaded. */
  fallback?: ImageURISource;
  type?: Type;
  size?: Size;
  style?: StyleProp<ImageStyle>;
  className?: string;
};

/** Gives the size of a picture and the radius of its corners. */
export type UseAvatarShape<Type, Size> = (type: Type | 'circle', size: Size | 'lg') => ImageStyle;

/** Keeps the picture that it begins with: for another person, the page gives it another `key`. */
export const makeAvatar = <Type extends string, Size>(
  {classOf}: Pick<Kit, 'classOf'>,
  useShape: UseAvatarShape<Type, Size>,
) =>
  function Avatar({
    fallback = defaultAvatar,
    source = fallback,
    type = 'circle',
    size = 'lg',
    style,
    className,
  }: AvatarProps<Type | 'circle', Size | 'lg'>) {
    const [picture, setPicture] = useState(source);
    const shape = useShape(type, size);
    return (
      <Image
        source={picture}
        defaultSource={fallback}
        style={[classOf('avatar', className) as ImageStyle, shape, style]}
        onError={() => setPicture(fallback)}
      />
    );
  };
