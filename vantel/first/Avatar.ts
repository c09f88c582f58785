import {type AvatarSize, makeAvatar} from '../Avatar/Avatar';
import {kit} from './kit';

const sides: Record<AvatarSize, number> = {lg: 64, md: 48, sm: 40, xs: 32, mini: 24, xxs: 16};

export const Avatar = makeAvatar(kit, (type: 'circle' | 'square', size: AvatarSize) => {
  const side = sides[size];
  return {width: side, height: side, borderRadius: type === 'circle' ? side / 2 : side / 8};
});
