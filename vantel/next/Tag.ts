import {makeTag} from '../Tag/Tag';
import {kit} from './kit';

export const Tag = makeTag(kit);
