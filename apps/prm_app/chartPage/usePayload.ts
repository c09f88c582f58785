import type {OstAppBridgeManager} from '@library/components/Webview';
import {useEffect, useRef, useState} from 'react';

/** Tells the chart page what to draw: as soon as it is ready, again when it has been loaded anew, and at each change. */
export function usePayload(payload: object | undefined) {
  const bridge = useRef<OstAppBridgeManager>(undefined);
  const [readyCount, setReadyCount] = useState(0);
  // As text, in which it goes over: cards write the record anew each time they draw.
  const text = payload && JSON.stringify(payload);
  useEffect(() => {
    if (readyCount > 0 && text) bridge.current?.sendEvent('updateChart', JSON.parse(text));
  }, [readyCount, text]);
  return {
    keep: (opened: OstAppBridgeManager) => void (bridge.current = opened),
    onChartReady: () => setReadyCount(count => count + 1),
  };
}
