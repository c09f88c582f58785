import type {ComponentProps} from 'react';
import {Text} from 'vantel';
import {MISSING} from './figures';

export type ValueTextProps = Omit<ComponentProps<typeof Text>, 'children'> & {
  value: string | number | null | undefined;
};

/** A text, or "--" if it is missing. A value of 0 isn't missing. */
export const ValueText = ({value, ...rest}: ValueTextProps) => (
  <Text {...rest}>{value === undefined || value === null || value === '' ? MISSING : value}</Text>
);
