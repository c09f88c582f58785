import type {KeyboardEvent} from 'react';
import type {ViewProps} from 'react-native';

const ways: Record<string, number> = {ArrowRight: 1, ArrowUp: 1, ArrowLeft: -1, ArrowDown: -1};

type Knob = {label?: string; percent: number; step?: number; onStep: (percent: number) => void};

/** Of a slider's knob, which arrows move, too. */
export const sliderKnob = ({label, percent, step = 1, onStep}: Knob): ViewProps => {
  const forKeys: object = {
    tabIndex: 0,
    onKeyDown(event: KeyboardEvent) {
      const way = ways[event.key];
      if (!way) return;
      event.preventDefault();
      onStep(Math.min(Math.max(percent + way * step, 0), 100));
    },
  };
  return {
    accessibilityRole: 'adjustable',
    accessibilityLabel: label,
    'aria-valuemin': 0,
    'aria-valuemax': 100,
    'aria-valuenow': percent,
    ...forKeys,
  };
};
