import type {ComponentProps} from 'react';
import {Text} from 'vantel';
import {MISSING} from './figures';

export type ValueTextProps = Omit<ComponentProps<typeof Text>, 'children'> & {
  value: string | number | null | undefined;
};

/** A text, and "--" where there is none; 0 is one. */
export const ValueText = ({value, ...rest}: ValueTextProps) => (
  <Text {...rest}>{value === undefined || value === null || value === '' ? MISSING : value}</Text>
);
