import {colors, Text} from 'vantel';
import {LineChart} from './LineChart';

const hours = Array.from({length: 24}, (_, hour) => 60 - Math.abs(hour - 13) * 4);
const scale = {
  label: '消耗',
  steps: 24,
  stepLabels: [
    [0, '0:00'],
    [12, '12:00'],
    [23, '23:00'],
  ],
  top: 100,
  formatValue: String,
} as const;

export const touch = () => (
  <LineChart
    {...scale}
    lines={[
      {color: '#78AEFF', values: hours},
      {color: colors.primary_6, values: hours.slice(0, 15).map(value => value + 20), isFilled: true},
    ]}
    renderTip={({at, x}) => <Text style={{position: 'absolute', left: x}}>{at}</Text>}
  />
);

export const states = () => (
  <>
    <LineChart {...scale} lines={[]} />
    <LineChart {...scale} lines={[{color: colors.primary_6, values: [40]}]} />
  </>
);
