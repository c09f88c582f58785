import {goBackInPage, historyPlace, notePageStep} from '../../backKey';
import {createSteps} from './steps';
import type {FramedPage} from './touches';
import type {WayBack} from './types';

/** Leads back by the browser's history, which keeps all that a page had: where it was scrolled, and what was typed. */
export function createWayByEntries(frame: FramedPage): WayBack {
  const {before, present, goBack, leave, ...steps} = createSteps(frame);
  /** The entries of the frame, also those that count as no steps, and above which of the app's it has left each. */
  const entries = new Map<string | undefined, {readonly index: number; readonly place: number}>();
  /** The index of the entry where the frame is, or to which it is going back. */
  let here = 0;
  /** Whether a document that comes now adds an entry, if it has a new name. */
  let isAdding = true;

  /** Lets the frame arrive at a step. */
  const noting =
    <Given extends unknown[], Result>(arrive: (...given: Given) => Result) =>
    (...given: Given) => {
      const from = present().name;
      const result = arrive(...given);
      const {name} = present();
      if (name === from) return result;
      const place = historyPlace();
      entries.set(from, {index: entries.get(from)?.index ?? 0, place});
      here = entries.get(name)?.index ?? here + Number(isAdding);
      entries.set(name, {index: here, place});
      isAdding = true;
      notePageStep();
      return result;
    };

  return {
    ...steps,
    arrive: noting(steps.arrive),
    start: noting(steps.start),
    startUnknown: noting(steps.startUnknown),
    leave(url, isStep) {
      // What takes the place of the present entry may get a new name, such as a page of another origin.
      isAdding = isStep !== false;
      leave(url, isStep);
    },
    goBack(count = 1) {
      const {index, place} = entries.get(before(count)?.name) ?? {index: 0, place: 0};
      const distance = Math.max(here - index, 1);
      here = index;
      isAdding = false;
      goBack(count);
      goBackInPage(distance, place, () => goBack(Infinity));
    },
  };
}
