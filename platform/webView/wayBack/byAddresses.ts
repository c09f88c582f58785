import {historyPlace, keepAhead, notePageStep} from '../../backKey';
import {createSteps} from './steps';
import type {LedFrame, WayBack} from './types';

/** Safari's history doesn't grow beyond this. */
const MOST_ENTRIES = 100;

/**
 * Leads back by addresses. Safari has one history for all frames, and names no entries. So steps of pages that send
 * messages take the place of the one before there, and a page leads back by itself to those that it has made.
 */
export function createWayByAddresses(frame: LedFrame): WayBack {
  let entries = history.length - historyPlace();

  /** Whether web pages have made the history longer. Otherwise a document has taken the place of the one before. */
  function hasAdded() {
    const known = entries;
    entries = history.length - historyPlace();
    const isLonger = entries > known || history.length >= MOST_ENTRIES;
    if (isLonger) notePageStep();
    return isLonger;
  }
  const {before, present: _present, goBack, ...steps} = createSteps(frame, hasAdded);

  /** The button would undo what Safari itself has noted as a step. Without a touch it would skip the app's entry. */
  const covering =
    <Given extends unknown[], Result>(arrive: (...given: Given) => Result) =>
    (...given: Given) => {
      const result = arrive(...given);
      if (frame.isTouched()) keepAhead();
      return result;
    };

  return {
    ...steps,
    arrive: covering(steps.arrive),
    start: covering(steps.start),
    startUnknown: covering(steps.startUnknown),
    goBack(count = 1) {
      const step = before(count);
      if (!step) return;
      if (frame.page && step.page === frame.page) {
        goBack(count);
        return frame.order('back', {entry: step.name});
      }
      // What is loaded again is the same for all steps at one address. Pages without the phone's script have that of the
      // first.
      let first = count;
      while (before(first + 1)?.url === step.url) first += 1;
      goBack(first);
      frame.replace(step.url);
    },
  };
}
