/** Milliseconds in which the sheets of this page slide. */
export const SLIDE_TIME = 100;

export const slide = () => new Promise<void>(resolve => setTimeout(resolve, SLIDE_TIME));
