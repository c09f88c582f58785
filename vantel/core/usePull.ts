import {useDrag} from './useDrag';

export type PullRules = {
  isDisabled?: boolean;
  /** Gets the finger's distance below where the touch began. */
  onMove: (distance: number) => void;
  onEnd: () => void;
};

/** Whether none of the views under the finger can scroll up. */
function isAtTop({target, currentTarget}: TouchEvent): boolean {
  for (let element = target as Element | null; element; element = element.parentElement) {
    if (element.scrollTop > 0) return false;
    if (element === currentTarget) break;
  }
  return true;
}

/** A touch that pulls content down from its top. */
export const usePull = ({isDisabled = false, onMove, onEnd}: PullRules) =>
  useDrag({
    isTaken: (right, down, event) => !isDisabled && down > Math.abs(right) && isAtTop(event),
    onMove: (_, down) => onMove(Math.max(0, down)),
    onEnd,
  });
