import {useLayoutEffect, useRef, useState} from 'react';
import {StyleSheet} from 'react-native';
import {type ChartPageProps, ChartPageWebView} from './ChartPageWebView';
import {convertFunction} from './convertFunction';
import {
  ChartEnum,
  type ChartConfig,
  type ChartDataSource,
  type ChartLegendItem,
  type ChartOption,
} from './types';
import {usePayload} from './usePayload';

export type WebViewChartProps = Omit<ChartPageProps, 'onChartReady'> & {
  legendList: readonly ChartLegendItem[];
  /** `undefined` until the answer is there. */
  dataSource?: ChartDataSource | undefined;
  chartType?: ChartEnum;
  chartConfig?: ChartConfig;
  chartOption?: ChartOption;
  showLegendList?: boolean;
  showLegendSelectAll?: boolean;
  /** The keys of the visible lines. Without it all lines are visible until the user hides some. */
  activeLegendKeys?: readonly string[] | undefined;
  onLegendActiveKeysChange?: (keys: string[]) => void;
};

const isEmpty = (source: ChartDataSource) =>
  Object.values(source).every(points => !Array.isArray(points) || points.length === 0);

/** A chart described by a legend and its points. */
export function WebViewChart({
  style,
  source,
  loading,
  onOstAppBridgeInit,
  onLegendActiveKeysChange,
  legendList,
  dataSource,
  chartType = ChartEnum.GeneralLightChart,
  chartConfig,
  chartOption,
  ...more
}: WebViewChartProps) {
  const latest = useRef(onLegendActiveKeysChange);
  useLayoutEffect(() => {
    latest.current = onLegendActiveKeysChange;
  });
  const {keep, onChartReady} = usePayload(
    dataSource && {
      legendList,
      dataSource,
      autoHeight: StyleSheet.flatten(style)?.height === undefined,
      ...more,
      chartType,
      chartConfig: convertFunction(chartConfig),
      chartOption: convertFunction(chartOption),
    },
  );
  const showEmpty = dataSource !== undefined && isEmpty(dataSource);
  // After an empty chart a new page draws the next one, as a page that got no points can't go on.
  const [drawing, setDrawing] = useState({wasEmpty: showEmpty, page: 0});
  if (drawing.wasEmpty !== showEmpty) {
    setDrawing({wasEmpty: showEmpty, page: drawing.page + (showEmpty ? 0 : 1)});
  }
  return (
    <ChartPageWebView
      key={drawing.page}
      style={style}
      source={source}
      loading={loading}
      showEmpty={showEmpty}
      onChartReady={onChartReady}
      onOstAppBridgeInit={bridge => {
        keep(bridge);
        bridge.registerApi('onChartActiveLegendKeys', (keys: unknown) => {
          if (Array.isArray(keys)) latest.current?.(keys.map(String));
        });
        onOstAppBridgeInit?.(bridge);
      }}
    />
  );
}
