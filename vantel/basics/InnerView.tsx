import type {Ref} from 'react';
import {View, type ViewProps} from 'react-native';
import {classNames} from '../core/classNames';

export type InnerViewProps = ViewProps & {
  className?: string;
  /** Neither touches nor the keyboard's focus reach the view. */
  inert?: boolean;
  ref?: Ref<View>;
};

/** A view of the kit with a class, by which the style sheet of a web page can select it. */
export const KitInnerView = ({className, style, ...props}: InnerViewProps) => (
  <View {...props} style={[classNames(className), style]} />
);
