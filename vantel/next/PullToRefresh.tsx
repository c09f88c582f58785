import type {ReactNode} from 'react';
import {Animated, ScrollView, StyleSheet, View} from 'react-native';
import {webStyle} from '@platform/dom/webStyle';
import {makePullNotice, type PullNoticeProps} from '../core/PullNotice';
import {usePullStages} from '../core/usePullStages';
import {kit} from './kit';

export type PullToRefreshProps = Omit<PullNoticeProps, 'status'> & {
  children?: ReactNode;
  onRefresh?: () => Promise<unknown>;
  disabled?: boolean;
  /** How far the finger has to go. The content stays as far down while it is refreshed. */
  threshold?: number;
  /** Milliseconds for which the notice that the refresh is finished stays. */
  completeDelay?: number;
};

const PullNotice = makePullNotice(kit, 'pull-to-refresh-header');
const DURATIONS = {wait: 100, back: 600};

/** A scroller whose content is refreshed by pulling it down. */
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
  // `contain` keeps the browser from reloading the app at a pull.
  content: webStyle({flex: 1, overscrollBehaviorY: 'contain'}),
});
