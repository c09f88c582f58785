import {wholePercent} from '../core/numbers';
import type {Theme} from '../theme/tokens';

export type ProgressStatus = 'initial' | 'normal' | 'success' | 'error';
/** The value from which on the status is a success (0 for the greatest one), and its colour. */
export type SuccessConfig = {value?: number; successColor?: string};

export type Progressing = {
  value: number;
  min: number;
  max: number;
  status?: string;
  successConfig?: SuccessConfig;
  progressBarColor?: string;
};

const isStatus = (text: unknown): text is ProgressStatus =>
  ['initial', 'normal', 'success', 'error'].includes(text as string);

export function statusOf({value, min, max, status, successConfig}: Progressing): ProgressStatus {
  if (value === min) return 'initial';
  const enough = successConfig?.value || max;
  if (value >= Math.min(enough, max)) return 'success';
  return isStatus(status) ? status : 'normal';
}

export function barColor(theme: Theme, progress: Progressing): string {
  const status = statusOf(progress);
  const {successConfig, progressBarColor} = progress;
  if (status === 'success' && successConfig?.successColor) return successConfig.successColor;
  if (status === 'error') return theme.grey_5;
  return progressBarColor ?? (status === 'success' ? theme.success_5 : theme.color_brand_primary);
}

export const ratioText = ({value, max}: Progressing) => `${wholePercent(value, max)}%`;

/** The part of the way from `min` to `max` that is done, from 0 to 1. */
export const doneOf = ({value, min, max}: Progressing) =>
  max === min ? 0 : Math.min(Math.max((value - min) / (max - min), 0), 1);
