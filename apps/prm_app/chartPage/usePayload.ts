import type {OstAppBridgeManager} from '@library/components/Webview';
import {useEffect, useRef, useState} from 'react';

/**
 * Sends the chart to the chart page: once the page is ready, again when it has been loaded anew, and at each change.
 */
export function usePayload(payload: object | undefined) {
  const bridge = useRef<OstAppBridgeManager>(undefined);
  const [readyCount, setReadyCount] = useState(0);
  // Compared as text, since cards make a new object at each drawing.
  const text = payload && JSON.stringify(payload);
  useEffect(() => {
    if (readyCount > 0 && text) bridge.current?.sendEvent('updateChart', JSON.parse(text));
  }, [readyCount, text]);
  return {
    keep: (opened: OstAppBridgeManager) => void (bridge.current = opened),
    onChartReady: () => setReadyCount(count => count + 1),
  };
}
