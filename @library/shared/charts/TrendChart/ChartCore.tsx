/*
 * Loads the charting package, opens a chart on a plain view and keeps it in step with the props.
 * Opening happens once per mount or retry; the opened chart then goes into state, which sets off
 * the effects that attach listeners, size and options. Until then a skeleton covers the surface,
 * and after a failed load an error with a retry does. The surface stays mounted throughout,
 * because the chart is drawn into it.
 */
import {type Chart, type ChartElement, type ChartOptions, loadCharts, type OpenChart} from '@platform/chart';
import {type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {webStyle} from 'vantel/inner';
import {LoadState} from '../../ui';
import {ChartSkeleton} from './ChartSkeleton';

export type ChartHandle = Pick<Chart, 'dispatchAction'>;

export type ChartCoreProps = {
  option: ChartOptions;
  /** What it shows, in words. */
  label: string;
  width?: number;
  height?: number;
  /** Called when a mouse leaves the chart. Touches are events of the view around it. */
  onPointerLeft?: () => void;
  /** No page uses these two yet. */
  onPress?: (element: ChartElement) => void;
  onAnimationFinished?: () => void;
  ref?: Ref<ChartHandle>;
};

/** Draws the charting package's `option`. */
export function ChartCore({
  option,
  label,
  width = 300,
  height = 250,
  onPointerLeft,
  onPress,
  onAnimationFinished,
  ref,
}: ChartCoreProps) {
  const surface = useRef<View>(null);
  const [chart, setChart] = useState<Chart>();
  const [hasFailed, setFailed] = useState(false);
  // The handle can be called before the chart is there; the action is then dropped, not kept for
  // later.
  useImperativeHandle(ref, () => ({dispatchAction: action => chart?.dispatchAction(action)}), [chart]);

  // An effect event reads the size and callback of the latest render, so that a change of them
  // doesn't open the chart again.
  const show = useEffectEvent((open: OpenChart) => {
    if (!surface.current) return undefined;
    const opened = open(surface.current, {width, height}, () => onPointerLeft?.());
    setChart(opened);
    return opened;
  });
  // A failure ends this effect, and the retry button starts it anew by setting `hasFailed` back to
  // false.
  useEffect(() => {
    if (hasFailed) return undefined;
    let isGone = false;
    let mine: Chart | undefined;
    const start = async () => {
      const open = await loadCharts().catch(() => undefined);
      // The view may have gone while the package was loading. Opening a chart now would leave one
      // that no cleanup disposes of.
      if (isGone) return;
      if (open) mine = show(open);
      else setFailed(true);
    };
    void start();
    return () => {
      isGone = true;
      mine?.dispose();
      // Without this, the other effects and the handle would go on using a disposed chart after a
      // restart.
      setChart(undefined);
    };
  }, [hasFailed]);

  const press = useEffectEvent((element: ChartElement) => onPress?.(element));
  const finish = useEffectEvent(() => onAnimationFinished?.());
  useEffect(
    () =>
      chart?.listen(
        element => press(element),
        () => finish(),
      ),
    [chart],
  );
  useEffect(() => chart?.resize({width, height}), [chart, width, height]);
  // Compares by identity: a caller that builds `option` anew in each render has it applied each
  // time, so it should be memoised or constant.
  useEffect(() => chart?.setOptions(option), [chart, option]);
  return (
    <View style={{width, height}}>
      <View
        ref={surface}
        accessibilityRole="image"
        accessibilityLabel={label}
        style={[styles.surface, {width, height}]}
      />
      {!chart && !hasFailed && (
        <View style={StyleSheet.absoluteFill}>
          <ChartSkeleton width={width} height={height} />
        </View>
      )}
      {hasFailed && (
        <LoadState isSmall hasFailed onRetry={() => setFailed(false)} style={StyleSheet.absoluteFill} />
      )}
    </View>
  );
}

// A finger that goes aside is the chart's. Taken for a scroll of the page, its last way wouldn't be told.
const styles = StyleSheet.create({surface: webStyle({touchAction: 'pan-y'})});
