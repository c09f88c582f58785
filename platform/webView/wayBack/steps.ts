import {createTouches, type FramedPage} from './touches';

/** A step of a frame: its name, its address, and its document, if that sends messages. */
export type Step = {readonly name: string; readonly url: string; readonly page?: string};

/**
 * The steps of one frame. Going back only stops at those of the user: one that a page has made by itself takes the place
 * of the one before it. `arrived` is called at each change. `hasAdded` tells of a document that has started without a word
 * whether that was a step at all.
 */
export function createSteps(
  frame: FramedPage,
  arrived: (step: Step, from: Step) => void,
  hasAdded = () => true,
) {
  const {mayOpen, isUsersStep, noteReturn} = createTouches(frame);
  let steps: readonly Step[] = [];
  let at = -1;
  let present: Step = {name: '', url: ''};
  /** What is known of the next document. */
  let coming: {readonly url: string | undefined; readonly isStep: boolean} | undefined;
  let unknowns = 0;

  function add(step: Step, isNew = true) {
    const isReturn = !isNew && !coming;
    const known = steps.findLastIndex(
      // The browser's button has gone back to a document, which has loaded anew.
      ({name, url}, index) => name === step.name || (isReturn && index <= at && url === step.url),
    );
    const isBack = known >= 0 && known <= at;
    const isAdded = !isBack && (at < 0 || (coming?.isStep ?? (isNew && isUsersStep())));
    if (!isBack && !(isAdded && known >= 0)) {
      // Only another way than before ends the way forward.
      const isOther = isAdded && step.url !== steps[at + 1]?.url;
      steps = steps.toSpliced(isAdded ? (at += 1) : at, isOther ? Infinity : 1, step);
    } else {
      at = known;
      // In Safari a page's next step may have the name of one that it has gone back from.
      steps = steps.with(at, step);
    }
    const from = present;
    present = step;
    coming = undefined;
    arrived(step, from);
  }

  return {
    mayOpen,
    /** The frame is going to another document. */
    leave: (url: string | undefined, isStep = isUsersStep()) => void (coming = {url, isStep}),
    /** The document is at this step, maybe still. */
    arrive(step: Step) {
      if (step.name !== present.name) return add(step);
      // An address that only differs in its fragment has led to no other document.
      if (step.url === coming?.url) coming = undefined;
      steps = steps.map(one => (one.name === step.name ? step : one));
      present = step;
      return undefined;
    },
    /** Another document has started. */
    start: (step: Step) => add(step, hasAdded()),
    /** Another document has started that sends no messages. Gives its address, which is sure if its start was announced. */
    startUnknown() {
      const isSure = !!coming?.url;
      const url = coming?.url ?? present.url;
      add({name: `unknown ${(unknowns += 1)}`, url}, hasAdded());
      return {url, isSure};
    },
    before: (count: number): Step | undefined => steps[at - count],
    /** The step from which the frame has gone back. */
    next: (): Step | undefined => steps[at + 1],
    canGoBack: (count = 1) => at >= count,
    /** Has to be called at once when the frame is sent back, so that the next press leads on from there. */
    goBack(count: number) {
      noteReturn();
      at = Math.max(at - count, 0);
    },
  };
}
