import type {BarSeriesOption, LineSeriesOption} from 'echarts/charts';
import type {GridComponentOption, MarkPointComponentOption, TooltipComponentOption} from 'echarts/components';
import type {ComposeOption, ECElementEvent} from 'echarts/core';
import type {View} from 'react-native';
import {elementOf} from '../dom/webStyle';

export type ChartOptions = ComposeOption<
  BarSeriesOption | LineSeriesOption | GridComponentOption | MarkPointComponentOption | TooltipComponentOption
>;
export type ChartElement = Pick<ECElementEvent, 'seriesName' | 'name' | 'value' | 'dataIndex'>;
export type ChartSize = {width: number; height: number};

export type Chart = {
  /** Merges the options into the present ones. The lines are replaced. */
  setOptions(options: ChartOptions): void;
  /** Tells of each pressed element, and when the chart has come to rest with new options. */
  listen(onPress: (element: ChartElement) => void, onFinished: () => void): void;
  resize(size: ChartSize): void;
  dispatchAction(action: {type: string; [detail: string]: unknown}): void;
  dispose(): void;
};

export type OpenChart = (view: View, size: ChartSize, onPointerLeft: () => void) => Chart;

/** Loads the charting package. The result draws charts in a view. */
export async function loadCharts(): Promise<OpenChart> {
  const {init} = await import('./chartPackage');
  return (view, size, onPointerLeft) => {
    const chart = init(elementOf(view), null, {renderer: 'svg', ...size});
    chart.getZr().on('globalout', onPointerLeft);
    let hasNews = false;
    return {
      // Without `replaceMerge`, lines that the new data don't have would stay.
      setOptions(options) {
        hasNews = true;
        chart.setOption(options, {replaceMerge: ['series']});
      },
      listen(onPress, onFinished) {
        chart.on('click', onPress);
        // It also comes to rest after a touch.
        chart.on('finished', () => {
          if (hasNews) onFinished();
          hasNews = false;
        });
      },
      resize: next => chart.resize(next),
      dispatchAction: action => chart.dispatchAction(action),
      dispose: () => chart.dispose(),
    };
  };
}
