import {createFrameHistory, type StepBy} from './frameHistory';

/** How long the browser takes a touch for the cause of what a page does. */
const TOUCH = 5000;
/** Nobody makes two steps at once. */
const STEP = 1000;

/** What a frame knows of the page in it. */
type FramedPage = {
  /** Its name. A page without one tells nothing of what it does. */
  readonly page: string | undefined;
  readonly isTrusted: boolean;
  hasFocus(): boolean;
  isTouched(): boolean;
};

/** For one touch a stranger's page opens one thing; what it has opened waits for a touch of its own. */
let lastOpened: {by?: FramedPage; time: number} = {time: 0};

/**
 * Where a frame has been, and who has made each step: the user, or the page by itself. Strangers' pages would keep the
 * user with steps that he has never made.
 */
export function createFrameSteps(frame: FramedPage) {
  const way = createFrameHistory();
  let lastStep = 0;
  /** Who has sent the frame to the document that comes next. */
  let sentBy: StepBy | undefined;
  let isGoingBack = false;

  function whoSteps(): StepBy {
    if (frame.isTrusted) return 'user';
    if (!frame.isTouched()) return frame.page || !frame.hasFocus() ? 'page' : 'unknown';
    if (Date.now() - lastStep < STEP) return 'page';
    lastStep = Date.now();
    return 'user';
  }

  function whoBrought() {
    const by = sentBy ?? whoSteps();
    sentBy = undefined;
    return by;
  }

  return {
    /** The frame is on its way to another document. */
    leave(by = whoSteps()) {
      sentBy = by;
    },
    /** The page is at that entry of the browser's history, maybe as before. */
    arrive: (entry: string) => way.arrive(entry, whoSteps),
    /** Another document has come. */
    documentStarted(entry: string) {
      const by = whoBrought();
      isGoingBack = false;
      way.arrive(entry, () => by);
    },
    /** Another document has come that tells nothing, not even at which entry it is. */
    unknownStarted(url: string) {
      const by = whoBrought();
      if (isGoingBack) way.back();
      else way.arrive(`${history.length} ${url}`, () => by);
      isGoingBack = false;
    },
    /** The user wants to go back. Gives the entry to which that leads. */
    goBack() {
      way.expectBack();
      isGoingBack = !frame.page;
      return way.before();
    },
    canGoBack: way.canGoBack,
    canGoForward: way.canGoForward,
    /** Whether the page may open another one. Others' do so only under the user's finger, as in any browser. */
    mayOpen(): boolean {
      if (frame.isTrusted) return true;
      const {by, time} = lastOpened;
      if (!frame.isTouched() || Date.now() - time < (by === frame ? STEP : TOUCH)) return false;
      lastOpened = {by: frame, time: Date.now()};
      return true;
    },
  };
}
