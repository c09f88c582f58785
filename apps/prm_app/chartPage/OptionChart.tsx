import {type ChartPageProps, ChartPageWebView} from './ChartPageWebView';
import {convertFunction} from './convertFunction';
import type {ChartOption} from './types';
import {usePayload} from './usePayload';

export type OptionChartProps = ChartPageProps & {chartOption: ChartOption; showEmpty?: boolean};

/** A chart described by the chart package's own options, such as a pie or a funnel. */
export function OptionChart({chartOption, onChartReady, onOstAppBridgeInit, ...page}: OptionChartProps) {
  const payload = usePayload({chartOption: convertFunction(chartOption)});
  return (
    <ChartPageWebView
      {...page}
      onChartReady={() => {
        payload.onChartReady();
        onChartReady?.();
      }}
      onOstAppBridgeInit={bridge => {
        payload.keep(bridge);
        onOstAppBridgeInit?.(bridge);
      }}
    />
  );
}
