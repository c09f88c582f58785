import {makeTag} from '../Tag/Tag';
import {kit} from './kit';

export const Tag = makeTag(kit, {
  sm: {fontSize: 12, lineHeight: 16},
  md: {fontSize: 12, lineHeight: 20},
  lg: {fontSize: 12, lineHeight: 24},
});
