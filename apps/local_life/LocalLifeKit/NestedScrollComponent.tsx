import {isAndroid} from '@library/common/platformUtils';
import type {ReactNode} from 'react';
import type {GestureResponderEvent, StyleProp, ViewStyle} from 'react-native';
import {View} from 'vantel';

type TouchReport = (phase: 'start', isOnAndroid: true, event: GestureResponderEvent) => void;

export type NestedScrollComponentProps = {
  containerStyle?: StyleProp<ViewStyle>;
  onTouchStart?: TouchReport;
  onTouch?: TouchReport;
  children?: ReactNode;
};

/** Tells a page that moves aside itself of touches on a strip that does so, too. Only Android needs that. */
export function NestedScrollComponent({
  containerStyle,
  onTouchStart,
  onTouch,
  children,
}: NestedScrollComponentProps) {
  if (!children) return null;
  const take = (event: GestureResponderEvent) => {
    onTouchStart?.('start', true, event);
    onTouch?.('start', true, event);
    return true;
  };
  return (
    <View
      style={containerStyle}
      {...(isAndroid && {onStartShouldSetResponder: take, onMoveShouldSetResponder: take})}
    >
      {children}
    </View>
  );
}

/** The props of the strip's list. No page uses them yet: browsers scroll a list within another one by themselves. */
export const getNestedScrollProps = () => (isAndroid ? {nestedScrollEnabled: true} : undefined);
