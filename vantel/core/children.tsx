import {Children, cloneElement, isValidElement, type ReactElement, type ReactNode} from 'react';
import {Text, type TextProps} from '../basics/Text';

/** Gives further properties to the elements among some children. Texts stay as they are; `false` and `null` go. */
export const withProps = <Props,>(
  children: ReactNode,
  propsOf: (child: ReactElement<Props>, at: number) => Partial<Props>,
): ReactNode[] =>
  Children.toArray(children).map((child, at) =>
    isValidElement<Props>(child) ? cloneElement(child, propsOf(child, at)) : child,
  );

export type TextNodeProps = Pick<TextProps, 'children' | 'style' | 'numberOfLines' | 'ellipsizeMode'>;

/** A text or a number in the style that is given, an element as it comes. */
export const TextNode = ({children, ...look}: TextNodeProps) =>
  typeof children === 'string' || typeof children === 'number' ? <Text {...look}>{children}</Text> : children;
