import type {WebViewEvent} from '@library/components/Webview';
import {useCallback, useEffect, useState} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import {colors, Progress, type ProgressProps} from 'vantel';

const DURATION = 200;

export type WebViewProgressBarProps = Omit<ProgressProps, 'type'>;

/** The progress of a web page's load, from 0 to 1, above its web view. A full bar disappears. */
export function WebViewProgressBar({value = 0, max = 1, ...props}: WebViewProgressBarProps) {
  const {width} = useWindowDimensions();
  const isFull = value >= max;
  const [isGone, setGone] = useState(false);
  useEffect(() => {
    if (!isFull) return undefined;
    const timer = setTimeout(() => setGone(true), DURATION);
    return () => {
      clearTimeout(timer);
      setGone(false);
    };
  }, [isFull]);
  if (isFull && isGone) return null;
  return (
    <View style={styles.bar}>
      <Progress
        width={width}
        canvasWidth={width}
        successConfig={{value: 100, successColor: colors.primary_6}}
        duration={DURATION}
        {...props}
        value={value}
        max={max}
      />
    </View>
  );
}

/** The bar for a page that has its web view to itself. */
export function useWebViewProgressBar() {
  const [progress, setProgress] = useState(0);
  const handleOnLoadProgress = useCallback(
    ({nativeEvent}: WebViewEvent<{progress: number}>) => setProgress(nativeEvent.progress),
    [],
  );
  const renderProgressBar = ({value, ...options}: WebViewProgressBarProps = {}) => (
    <WebViewProgressBar {...options} value={value || progress} />
  );
  return {handleOnLoadProgress, renderProgressBar};
}

const styles = StyleSheet.create({
  // Over the page: it would jump when the bar goes.
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    height: 2,
    overflow: 'hidden',
    pointerEvents: 'none',
  },
});
