import type {ReactNode} from 'react';
import {Animated, ScrollView, StyleSheet, View} from 'react-native';
import {webStyle} from '@platform/webStyle';
import {makePullNotice, type PullNoticeProps} from '../core/PullNotice';
import {usePullStages} from '../core/usePullStages';
import {kit} from './kit';

export type PullToRefreshProps = Omit<PullNoticeProps, 'status'> & {
  children?: ReactNode;
  onRefresh?: () => Promise<unknown>;
  disabled?: boolean;
  /** How far the finger must go; the content waits as far down. */
  threshold?: number;
  /** How long the user can read that all is done, in ms. */
  completeDelay?: number;
};

const PullNotice = makePullNotice(kit, 'pull-to-refresh-header');
const DURATIONS = {wait: 100, back: 600};

/** Scrolls its content, which is pulled down from its top to refresh it. */
export function PullToRefresh({
  children,
  onRefresh,
  disabled = false,
  threshold,
  completeDelay,
  ...notice
}: PullToRefreshProps) {
  const {frame, offset, status} = usePullStages({
    isDisabled: disabled,
    threshold,
    completeDelay,
    durations: DURATIONS,
    onRefresh,
  });
  return (
    <View ref={frame} style={[kit.classOf('pull-to-refresh'), styles.frame]}>
      <Animated.View
        style={[kit.classOf('pull-to-refresh-track'), styles.track, {transform: [{translateY: offset}]}]}
      >
        <PullNotice status={status} {...notice} />
        <ScrollView style={[kit.classOf('pull-to-refresh-content'), styles.content]}>{children}</ScrollView>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {flex: 1, overflow: 'hidden'},
  track: {flex: 1},
  // The browser's own pull would reload the app.
  content: webStyle({flex: 1, overscrollBehaviorY: 'contain'}),
});
