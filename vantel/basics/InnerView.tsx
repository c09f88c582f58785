import type {Ref} from 'react';
import {View, type ViewProps} from 'react-native';
import {classNames} from '../core/classNames';

export type InnerViewProps = ViewProps & {
  className?: string;
  /** Neither a touch nor the way to the next field gets there. */
  inert?: boolean;
  ref?: Ref<View>;
};

/** A view of the kit's own that a web page's style sheet can name. */
export const KitInnerView = ({className, style, ...props}: InnerViewProps) => (
  <View {...props} style={[classNames(className), style]} />
);
