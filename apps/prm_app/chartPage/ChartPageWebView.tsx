import {API_HOST_PPE_SWITCH, API_HOST_PROD_SWITCH} from '@library/common/config';
import {
  BridgeWebView,
  type OstAppBridgeManager,
  useBlackScreenProcessor,
  type WebViewHandle,
} from '@library/components/Webview';
import {useEffect, useLayoutEffect, useRef, useState} from 'react';
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors, View} from '@norrvik-tesk/vantel';
import {CardLoading} from '../components/card/CardLoading';
import {CardLoadState} from '../components/card/CardLoadState';
import {EmptyPicture} from '../components/card/EmptyPicture';
import {settings} from '../settings';

export type ChartPageProps = {
  /** If it has a height, that counts; otherwise the page tells its own. */
  style?: StyleProp<ViewStyle>;
  source?: {uri: string};
  /** Whether the chart's data are still loading. */
  loading?: boolean;
  onChartReady?: () => void;
  onOstAppBridgeInit?: (bridge: OstAppBridgeManager) => void;
};

/** The page that draws all charts. It is the same for all users and gets no session. */
export const defaultSource = {
  uri: `${settings.chartPageHost}/ostrel/h5/chart${API_HOST_PROD_SWITCH && API_HOST_PPE_SWITCH ? '?ppeWeb=test' : ''}`,
};

const HEIGHT = 220;
/** In milliseconds. If the page isn't ready by then, it has failed. */
const TIME_TO_COME = 20_000;

/** The web page that draws charts, or its state while it is loading, has failed or has nothing to draw. */
export function ChartPageWebView({
  style,
  source = defaultSource,
  loading = false,
  showEmpty = false,
  onChartReady,
  onOstAppBridgeInit,
}: ChartPageProps & {showEmpty?: boolean}) {
  const webView = useRef<WebViewHandle>(null);
  const [height, setHeight] = useState(HEIGHT);
  const [phase, setPhase] = useState<'loading' | 'ready' | 'failed'>('loading');
  const latest = useRef({onChartReady});
  useLayoutEffect(() => {
    latest.current = {onChartReady};
  });
  useEffect(() => {
    if (phase !== 'loading') return undefined;
    // On a busy phone the page may have come just before.
    const fail = () => setPhase(now => (now === 'loading' ? 'failed' : now));
    const timer = setTimeout(fail, TIME_TO_COME);
    return () => clearTimeout(timer);
  }, [phase]);
  const reload = () => {
    setPhase('loading');
    webView.current?.reload();
  };
  const processor = useBlackScreenProcessor(reload);

  const start = (bridge: OstAppBridgeManager) => {
    bridge.registerApi('onReady', () => {
      setPhase('ready');
      latest.current.onChartReady?.();
    });
    bridge.registerApi('updateChartHeight', (told: unknown) => {
      const measured = Number(told);
      if (measured > 0) setHeight(measured);
    });
    onOstAppBridgeInit?.(bridge);
  };
  return (
    <View style={[{height}, style]}>
      <BridgeWebView
        ref={webView}
        source={source}
        isChosenByApp
        scrollEnabled={false}
        bounces={false}
        renderError={() => null}
        onError={() => setPhase('failed')}
        onHttpError={() => setPhase('failed')}
        onOstAppBridgeInit={start}
        onRenderProcessGone={processor.handleRenderProcessGone}
        onContentProcessDidTerminate={processor.handleRenderProcessGone}
      />
      {phase === 'failed' && !loading ? (
        <View style={styles.cover}>
          <CardLoadState hasFailed onRetry={reload} />
        </View>
      ) : phase === 'loading' || loading ? (
        <View style={styles.cover}>
          <CardLoading />
        </View>
      ) : (
        showEmpty && (
          <View style={styles.cover}>
            <EmptyPicture />
          </View>
        )
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFillObject,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
});
