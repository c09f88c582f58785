import {type AvatarSize, makeAvatar} from '../Avatar/Avatar';
import {kit} from './kit';
import {useTheme} from './theme';
import type {NextTheme} from './tokens';

const wholeTheme = (theme: NextTheme) => theme;

export const Avatar = makeAvatar(kit, (type: string, size: AvatarSize | number) => {
  const theme = useTheme(wholeTheme);
  const isCircle = type === 'circle';
  const side =
    typeof size === 'number' ? size : theme[`avatar_${isCircle ? 'circle' : 'round'}_${size}_size`];
  const corner = typeof size === 'number' ? 4 : theme[`avatar_round_${size}_radius`];
  return {width: side, height: side, borderRadius: isCircle ? side / 2 : corner};
});
