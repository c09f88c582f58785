/** Milliseconds after a touch in which the browser lets a page act in the user's name. */
const TOUCH = 5000;
/** Milliseconds in which two steps can't both be the user's. */
const STEP = 1000;

/** The page in the frame. */
export type FramedPage = {
  /** The page's name. A page without one sends no messages. */
  readonly page: string | undefined;
  readonly isTrusted: boolean;
  hasFocus(): boolean;
  isTouched(): boolean;
};

/**
 * What a foreign page has opened last. One touch lets it open one thing, and the opened page needs a touch of its own.
 */
let lastOpened: {by?: FramedPage; time: number} = {time: 0};

/** What the user has done in a frame. Foreign pages could otherwise add steps that keep him from going back. */
export function createTouches(frame: FramedPage) {
  let lastStep = 0;
  let lastReturn = 0;

  return {
    /** Whether the step that the frame has just made is the user's, and not the page's own. */
    isUsersStep(): boolean {
      if (frame.isTrusted) return true;
      // A page that sends no messages may have come late after the touch, but not by one if it was just gone back to.
      if (!frame.isTouched()) return !frame.page && frame.hasFocus() && Date.now() - lastReturn > TOUCH;
      if (Date.now() - lastStep < STEP) return false;
      lastStep = Date.now();
      return true;
    },
    /** The frame is sent back: what comes next without a touch is no step. */
    noteReturn: () => void (lastReturn = Date.now()),
    /** Whether the page may open another one. Foreign pages may only do so after a touch, as in any browser. */
    mayOpen(): boolean {
      if (frame.isTrusted) return true;
      const {by, time} = lastOpened;
      if (!frame.isTouched() || Date.now() - time < (by === frame ? STEP : TOUCH)) return false;
      lastOpened = {by: frame, time: Date.now()};
      return true;
    },
  };
}
