import {type AvatarSize, makeAvatar} from '../Avatar/Avatar';
import {useTheme} from './theme';
import type {NextTheme} from './tokens';

const wholeTheme = (theme: NextTheme) => theme;

export const Avatar = makeAvatar((type: 'circle' | 'round', size: AvatarSize | number) => {
  const theme = useTheme(wholeTheme);
  const side = typeof size === 'number' ? size : theme[`avatar_${type}_${size}_size`];
  const corner = typeof size === 'number' ? 4 : theme[`avatar_round_${size}_radius`];
  return {width: side, height: side, borderRadius: type === 'circle' ? side / 2 : corner};
});
