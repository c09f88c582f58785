type Taker = (url: string) => boolean;

const takers: Taker[] = [];

/**
 * A page that shows what some links lead to takes them itself, instead of being opened again. The one that came
 * last is asked first.
 */
export function takeLinks(taker: Taker) {
  takers.push(taker);
  return () => void takers.splice(takers.indexOf(taker), 1);
}

/** Whether an open page has taken the link. */
export const offerLink = (url: string): boolean => takers.toReversed().some(taker => taker(url));
