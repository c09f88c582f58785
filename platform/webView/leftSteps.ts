/** Milliseconds after which the browser has noticed that a frame is gone. */
const PAUSE = 100;

/** Milliseconds in which the browser has taken the steps back. */
const TIME_TO_MOVE = 300;

let movedAt = -Infinity;
let left = 0;
let lengthBefore = 0;
let timer: ReturnType<typeof setTimeout> | undefined;

/**
 * Takes back the steps of a frame that goes: browsers may keep them in their history, where each costs the user a press
 * of the back button that does nothing. They stay if another frame has begun at the last of them by then: the browser
 * knows its first page only from there on, and could never go back to it.
 */
export function takeBackSteps(depth: number, isNeeded: () => boolean) {
  // Without names for its entries, which this interface brings, replaced ones may count as steps.
  if (depth === 0 || !('navigation' in globalThis)) return;
  if (left === 0) lengthBefore = history.length;
  left += depth;
  clearTimeout(timer);
  timer = setTimeout(() => {
    // A browser that has forgotten the steps has a shorter history now.
    if (history.length === lengthBefore && !isNeeded()) {
      movedAt = performance.now();
      history.go(-left);
    }
    left = 0;
  }, PAUSE);
}

/** Whether a move in the history is the app's own. It may go a step too far if the frame was going back as it went. */
export const isTakingBack = () => performance.now() - movedAt < TIME_TO_MOVE;
