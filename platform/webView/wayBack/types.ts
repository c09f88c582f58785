import type {Orders} from '../pageSide';
import type {createSteps} from './steps';
import type {FramedPage} from './touches';

/** The frame, as its way back sees it. */
export type LedFrame = FramedPage & {
  /** Whether nothing lies over the page. */
  isInFront(): boolean;
  /** Sends an order to the page. */
  order(kind: 'back', to: Orders['back']): void;
  /** Loads an address in the place of the present one. */
  replace(url: string): void;
};

/** How a frame goes back. */
export type WayBack = Omit<ReturnType<typeof createSteps>, 'before' | 'goBack'> & {
  goBack(count?: number): void;
  /** Whether the browser loads a page of its own for an address that it can't reach. Otherwise it tells nothing. */
  readonly hasErrorPages: boolean;
};
