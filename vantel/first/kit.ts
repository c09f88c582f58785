import {classNames} from '../core/classNames';
import type {Kit} from '../core/kit';
import {Icon} from './Icon';
import {useTheme} from './theme';

/** What the first version's components are made of. The second one's stands in `next/`. */
export const kit: Kit = {useTheme, classOf: (_part, className) => classNames(className), Icon};
