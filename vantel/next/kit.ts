import {classNames} from '../core/classNames';
import type {Kit} from '../core/kit';
import {Icon} from './Icon';
import {useTheme} from './theme';

/** What the second version's components are made of. */
export const kit: Kit = {
  useTheme,
  classOf: (part, className) => classNames(`vantel-${part}`, className),
  Icon,
};
