import {Children, cloneElement, isValidElement, type ReactElement, type ReactNode} from 'react';
import {Text, type TextProps} from '../basics/Text';

/** Adds props to the elements among the children. Texts stay as they are; `false` and `null` are removed. */
export const withProps = <Props,>(
  children: ReactNode,
  propsOf: (child: ReactElement<Props>, at: number) => Partial<Props>,
): ReactNode[] =>
  Children.toArray(children).map((child, at) =>
    isValidElement<Props>(child) ? cloneElement(child, propsOf(child, at)) : child,
  );

export type TextNodeProps = Pick<TextProps, 'children' | 'style' | 'numberOfLines' | 'ellipsizeMode'>;

/** Draws a text or a number in the given style, and an element as it is. */
export const TextNode = ({children, ...look}: TextNodeProps) =>
  typeof children === 'string' || typeof children === 'number' ? <Text {...look}>{children}</Text> : children;
