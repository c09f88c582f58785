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
  /** Where there is none, or it can't be loaded. */
  fallback?: ImageURISource;
  type?: Type;
  size?: Size;
  style?: StyleProp<ImageStyle>;
  className?: string;
};

/** How large a picture is, and how round its corners are. */
export type UseAvatarShape<Type, Size> = (type: Type | 'circle', size: Size | 'lg') => ImageStyle;

/** Shows the picture that it begins with; pages give it another `key` for another person. */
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
