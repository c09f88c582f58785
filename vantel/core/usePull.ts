import {useDrag} from './useDrag';

export type PullRules = {
  isDisabled?: boolean;
  /** How far the finger is below where it began. */
  onMove: (distance: number) => void;
  onEnd: () => void;
};

/** Whether nothing under the finger could scroll up instead. */
function isAtTop({target, currentTarget}: TouchEvent): boolean {
  for (let element = target as Element | null; element; element = element.parentElement) {
    if (element.scrollTop > 0) return false;
    if (element === currentTarget) break;
  }
  return true;
}

/** A finger that pulls content down from its top. */
export const usePull = ({isDisabled = false, onMove, onEnd}: PullRules) =>
  useDrag({
    isTaken: (right, down, event) => !isDisabled && down > Math.abs(right) && isAtTop(event),
    onMove: (_, down) => onMove(Math.max(0, down)),
    onEnd,
  });
