/*
 * Examples of the charts for the gallery, with made-up data: one to touch, one with the states
 * side by side, and one of the bare chart core with an option written by hand. The data stand
 * outside the components, so their identity lasts from render to render and the charts don't take
 * them for new.
 */
import {useState} from 'react';
import {Button, colors, View} from 'vantel';
import type {CaseProps} from '../../../../tools/gallery/case';
import {ChartCore, type ChartOptions, TrendChart, type TrendData} from '.';

const hours = Array.from({length: 16}, (_, hour) => `${String(hour).padStart(2, '0')}:00`);
/**
 * Peaks at 09:00 and falls by six steps an hour on both sides. With a scale of 1000 that is 6000
 * at 00:00, 60000 at 09:00 and 24000 at 15:00.
 */
const line = (scale: number) =>
  hours.map((dt, at) => ({dt, data: Math.round(scale * (60 - Math.abs(at - 9) * 6))}));
const twoDays: TrendData = {
  legend_list: [
    {key: 'today', name: '今日'},
    {key: 'yesterday', name: '昨日'},
  ],
  trend: {today: line(1000), yesterday: line(800)},
};
const weeks: TrendData = {
  legend_list: [{key: 'cost', name: '消耗'}],
  trend: {
    cost: ['2024-04-19~2024-04-25', '2024-04-26~2024-05-02', '2024-05-03~2024-05-09'].map((dt, at) => ({
      dt,
      data: 30 - at * 7,
    })),
  },
};

export const touch = () => {
  const [isToday, setToday] = useState(false);
  // Just the legend is cut; `trend` still holds yesterday's values. The legend decides which lines
  // are drawn, so the button shows a line disappearing and coming back.
  const today = {...twoDays, legend_list: twoDays.legend_list.slice(0, 1)};
  return (
    <View style={{padding: 12, backgroundColor: colors.white}}>
      <TrendChart
        dataSource={isToday ? today : twoDays}
        analysisDimension="time"
        markConfig={{today: {showMax: true, showMin: true}}}
        valueFormatter={value => `${value / 10000}万`}
      />
      <Button title={isToday ? '两日' : '今日'} onPress={() => setToday(!isToday)} />
    </View>
  );
};

/**
 * From top to bottom: weeks as dates, the skeleton at a low height although data are there, and a
 * chart without any line.
 */
export const states = () => (
  <View style={{gap: 12, padding: 12, backgroundColor: colors.white}}>
    <TrendChart dataSource={weeks} analysisDimension="week" />
    <TrendChart dataSource={weeks} loading height={60} />
    <TrendChart dataSource={{legend_list: [], trend: {}}} height={100} />
  </View>
);

/**
 * A constant, because the chart applies its options again whenever it gets another object.
 */
const option: ChartOptions = {
  grid: {top: 12, bottom: 24, left: 32, right: 12},
  xAxis: {type: 'category', data: ['周一', '周二', '周三']},
  yAxis: {},
  series: [{type: 'bar', name: '消耗', data: [20, 30, 10]}],
};

/** Tells which bar is pressed. */
export const plain = ({log}: CaseProps) => (
  <ChartCore
    label="消耗"
    height={160}
    option={option}
    onPress={({name, value}) => log('onPress', name, value)}
    onAnimationFinished={() => log('onAnimationFinished')}
  />
);
