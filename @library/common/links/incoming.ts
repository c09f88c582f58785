type Taker = (url: string) => boolean;

const takers: Taker[] = [];

/** Registers a page that handles some links itself, so that it isn't opened again. The newest page is asked first. */
export function takeLinks(taker: Taker) {
  takers.push(taker);
  return () => void takers.splice(takers.indexOf(taker), 1);
}

/** True if an open page has handled the link. */
export const offerLink = (url: string): boolean => takers.toReversed().some(taker => taker(url));
