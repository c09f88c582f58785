import {safeArea} from '@platform/screen/safeArea';
import {useLying} from '@platform/screen/orientation';
import {type ReactNode, type Ref, useState} from 'react';
import {type StyleProp, StyleSheet, type View as ViewRef, type ViewStyle} from 'react-native';
import {View} from 'vantel';

export type Direction = 'portrait' | 'landscape' | 'landscape-left' | 'landscape-right';
const turns: Record<Direction, string> = {
  portrait: '0deg',
  landscape: '90deg',
  'landscape-left': '90deg',
  'landscape-right': '270deg',
};

export type LandscapeContainerProps = {
  ref?: Ref<ViewRef>;
  direction?: Direction;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/**
 * Turns its content by 90 degrees while the phone and the app stay upright. On a phone that lies on its side the browser
 * has turned the app already. The content keeps its state when either changes.
 */
export function LandscapeContainer({ref, direction = 'landscape', style, children}: LandscapeContainerProps) {
  const [place, setPlace] = useState({width: 0, height: 0});
  const {width, height} = place;
  const turn = useLying() ? '0deg' : (turns[direction] ?? turns.landscape);
  const size = turn === '0deg' ? {width, height} : {width: height, height: width};
  return (
    <View ref={ref} style={[styles.place, style]} onLayout={({nativeEvent}) => setPlace(nativeEvent.layout)}>
      <View style={[styles.turned, size, {transform: [{rotate: turn}]}]}>{children}</View>
    </View>
  );
}

export type LandscapeModalProps = Omit<LandscapeContainerProps, 'ref' | 'style'> & {
  visible: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  useSafeAreaView?: boolean;
  /** With `useSafeAreaView`, the content begins below the status bar. */
  statusBarTranslucent?: boolean;
};

/** A white layer over its parent with turned content. Nothing uses it yet. */
export function LandscapeModal({
  visible,
  containerStyle,
  useSafeAreaView = false,
  statusBarTranslucent = false,
  ...container
}: LandscapeModalProps) {
  if (!visible) return null;
  return (
    <View style={styles.layer}>
      <View style={[styles.inner, useSafeAreaView && statusBarTranslucent && {marginTop: safeArea.top}]}>
        <LandscapeContainer {...container} style={containerStyle} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // The turned content is larger than its place in one direction, so both are centred on the same point.
  place: {flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none'},
  // What sticks to an edge takes this for its scroller, not one that isn't turned.
  turned: {overflow: 'hidden'},
  layer: {...StyleSheet.absoluteFillObject, zIndex: 10, backgroundColor: 'white'},
  inner: {flex: 1},
});
