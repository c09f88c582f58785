import {historyPlace, keepAhead, notePageStep, returnInPage} from '../../backKey';
import {createSteps} from './steps';
import type {LedFrame, WayBack} from './types';

/** Leads back by the browser's history, which keeps all that a page had: where it was scrolled, and what was typed. */
export function createWayByEntries(frame: LedFrame): WayBack {
  /** The entries of the frame, also those that count as no steps, and above which of the app's it has left each. */
  const entries = new Map<string | undefined, {readonly index: number; readonly place: number}>();
  /** The index of the entry where the frame is, or to which it is going back. */
  let here = 0;
  /** Whether what comes now adds an entry, if that has a new name. */
  let isAdding = true;

  const {before, goBack, leave, ...steps} = createSteps(frame, ({name, page}, from) => {
    const place = historyPlace();
    const isFront = frame.isInFront();
    // The app notes it when it leads back itself. A page that sends no messages doesn't tell which it was.
    const isPress = isFront && (!page || (entries.get(name)?.index ?? here) < here);
    entries.set(from.name, {index: entries.get(from.name)?.index ?? 0, place});
    here = entries.get(name)?.index ?? here + Number(isAdding);
    entries.set(name, {index: here, place});
    isAdding = true;
    // The first page of a hidden frame is no step: an entry of the app's could come amid one of the page in front.
    if (!isFront && !from.name) return;
    notePageStep(isPress);
    if (!isFront) keepAhead();
  });

  return {
    ...steps,
    hasErrorPages: true,
    leave(url, isStep) {
      // What takes the place of the present entry may get a new name, such as a page of another origin.
      isAdding = isStep !== false;
      leave(url, isStep);
    },
    goBack(count = 1) {
      const step = before(count);
      const {index, place} = entries.get(step?.name) ?? {index: 0, place: 0};
      const distance = Math.max(here - index, 1);
      here = index;
      isAdding = false;
      goBack(count);
      // Without messages nobody tells how many steps the page has made.
      leave(frame.page && step?.url, false);
      returnInPage({
        from: place,
        // A page that sends no messages has come to its steps one by one.
        goBack: () =>
          frame.page ? frame.order('back', {entry: step?.name ?? '', distance}) : history.back(),
        onMissing: () => goBack(Infinity),
      });
    },
  };
}
