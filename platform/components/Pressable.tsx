import type {MouseEvent, Ref} from 'react';
import type {GestureResponderEvent, Insets, PressableProps, View as ViewType} from 'react-native';
import {Pressable as PlainPressable, StyleSheet, View} from 'react-native-web';

/** How far the touchable area reaches beyond each edge. */
const reachOf = (slop: Insets | number) => {
  const {
    top = 0,
    right = 0,
    bottom = 0,
    left = 0,
  } = typeof slop === 'number' ? {top: slop, right: slop, bottom: slop, left: slop} : slop;
  return {top: -top, right: -right, bottom: -bottom, left: -left};
};

type LongPress = NonNullable<PressableProps['onLongPress']>;

/** A long press is told when the finger is lifted: only then browsers open the clipboard for it. */
const whenLifted =
  (pressed: LongPress): LongPress =>
  event => {
    const {type, target} = event.nativeEvent as unknown as TouchEvent;
    if (type !== 'touchstart') return pressed(event);
    const lift = (end: Event) => {
      target?.removeEventListener('touchend', lift);
      target?.removeEventListener('touchcancel', lift);
      if (end.type === 'touchend') pressed(event);
    };
    target?.addEventListener('touchend', lift);
    target?.addEventListener('touchcancel', lift);
  };

/** Makes `hitSlop` work, which the browser's pressables ignore. The keyboard's menu key counts as a long press. */
export function Pressable({hitSlop, children, focusable, ...props}: PressableProps & {ref?: Ref<ViewType>}) {
  const {accessible, disabled, onLongPress} = props;
  const openMenu = (event: MouseEvent<HTMLElement>) => {
    const isByKey = (event.nativeEvent as PointerEvent).pointerType === '';
    if (!isByKey || disabled || !onLongPress || event.defaultPrevented) return;
    event.preventDefault();
    onLongPress(event as unknown as GestureResponderEvent);
  };
  const forBrowser: object = {
    onContextMenu: openMenu,
    ...(onLongPress && {onLongPress: whenLifted(onLongPress)}),
    ...((focusable === false || accessible === false) && {tabIndex: -1}),
  };
  const around = hitSlop && !props.disabled && <View style={[styles.around, reachOf(hitSlop)]} />;
  return (
    <PlainPressable {...props} {...forBrowser}>
      {typeof children === 'function' ? (
        state => (
          <>
            {children(state)}
            {around}
          </>
        )
      ) : (
        <>
          {children}
          {around}
        </>
      )}
    </PlainPressable>
  );
}

// Lies below the content, so that buttons in it can still be pressed.
const styles = StyleSheet.create({around: {position: 'absolute', zIndex: -1}});
