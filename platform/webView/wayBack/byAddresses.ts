import {historyPlace, keepAhead, notePageStep, noteTouch} from '../../backKey';
import {createSteps, type Step} from './steps';
import type {LedFrame, WayBack} from './types';

/** Safari's history doesn't grow beyond this. */
const MOST_ENTRIES = 100;

const countOthers = () => history.length - historyPlace();
/** The number of entries that aren't the app's, when a page last made a step. */
let others = 0;

/**
 * Leads back by addresses. Safari has one history for all frames, and names no entries. So steps of pages that send
 * messages take the place of the one before there, and a page leads back by itself to those that it has made.
 */
export function createWayByAddresses(frame: LedFrame): WayBack {
  others = countOthers();

  /** Whether web pages have made the history longer. Otherwise a document has taken the place of the one before. */
  function hasAdded() {
    const isLonger = countOthers() > others || history.length >= MOST_ENTRIES;
    if (isLonger) notePageStep();
    return isLonger;
  }

  const arrived = () => {
    // The button would undo what Safari itself has noted as a step. Without a touch it would skip the app's entry.
    if (navigator.userActivation?.isActive) {
      noteTouch();
      keepAhead();
    }
    // Only now, because the app's entry ends the way forward to pages from which the button has gone back.
    others = countOthers();
  };
  const {before, goBack, ...steps} = createSteps(frame, arrived, hasAdded);
  const isSame = (one?: Step, other?: Step) =>
    one?.url === other?.url && (one?.page === other?.page || !one?.page || !other?.page);

  /**
   * What is loaded again is the same for all steps at one address. Pages that send no messages may have that of the page
   * before them.
   */
  function firstAt(count: number) {
    let first = count;
    while (isSame(before(first + 1), before(count))) first += 1;
    return first;
  }

  return {
    ...steps,
    hasErrorPages: false,
    startUnknown() {
      const isLonger = hasAdded();
      const started = steps.startUnknown();
      // The browser's button has gone back, or the page was loaded again.
      if (!isLonger) goBack(firstAt(0));
      return started;
    },
    goBack(count = 1) {
      const step = before(count);
      if (!step) return;
      if (frame.page && step.page === frame.page) {
        goBack(count);
        return frame.order('back', {entry: step.name});
      }
      goBack(firstAt(count));
      steps.leave(step.url, false);
      frame.replace(step.url);
    },
  };
}
