import type {Move} from '../pageSide';

type Step = {state: unknown; url: string; top: number};
type Entry = Parameters<History['pushState']>;

// How a page goes back in Safari, which has one history for all frames, and no names for the entries of each. Its back
// button moves the frame that has moved last, also one below another page. So a step of the page takes the place of the
// one before, and the page's own history is played here. To another document the app leads back: see `byAddresses.ts`.
window.wayByAddresses = ({page, asks, tell, go, tellPlace, leadsAway, isFree}) => {
  /** The steps of this document. That of the present one is out of date until it is left. */
  const steps = [{} as Step];
  let step = 0;
  const replaceState = history.replaceState.bind(history);
  /** The length of the history of all frames, as far as this page has heard of it. */
  let length: number;
  const readLength = () => (length = history.length);
  const keepStep = () => {
    // Other pages may have made steps since.
    readLength();
    return (steps[step] = {state: history.state, url: location.href, top: scrollY});
  };
  function addStep(take: (() => void) | null, before = keepStep()) {
    take?.();
    steps.splice(step, Infinity, before, {} as Step);
    step += 1;
    tellPlace();
  }
  function stepTo(next: number) {
    const {url: oldURL} = keepStep();
    const {state, url, top} = steps[next] as Step;
    step = next;
    replaceState(state, '', url);
    dispatchEvent(new PopStateEvent('popstate', {state}));
    if (new URL(url).hash !== new URL(oldURL).hash)
      dispatchEvent(new HashChangeEvent('hashchange', {oldURL, newURL: url}));
    if (history.scrollRestoration === 'auto') scrollTo(0, top);
    tellPlace();
  }
  Object.assign(history, {
    pushState: (...entry: Entry) => addStep(() => replaceState(...entry)),
    replaceState(...entry: Entry) {
      replaceState(...entry);
      tellPlace();
    },
    go(by = 0) {
      if (by === 0) location.reload();
      else if (steps[step + by]) {
        // The app may not have counted the steps.
        if (by < 0) tell('leave', {url: (steps[step + by] as Step).url, isReplacing: true});
        setTimeout(stepTo, 0, step + by);
      } else if (by < 0) tell('goBack', {steps: -by});
    },
    back: () => history.go(-1),
    forward: () => history.go(1),
  });
  // Before 26.2 a fragment that a script has added is heard of only afterwards: then the history is longer.
  const readLengths = () => {
    readLength();
    // The app, too, adds an entry once it has heard of the page's.
    setTimeout(readLength);
  };
  readLengths();
  addEventListener('hashchange', ({oldURL}) => {
    if (!window.navigation && history.length > length) addStep(null, {state: null, url: oldURL, top: 0});
    else tellPlace();
    readLengths();
  });

  const leaveFor = ({url, isReplacing}: Move) => {
    tell('leave', {url, isReplacing});
    location.replace(url);
  };
  const askToLeave = (url: string, isReplacing = false) =>
    asks ? tell('ask', {url, isReplacing}) : go({url, isReplacing});
  window.navigation?.addEventListener('navigate', event => {
    const {url} = event.destination;
    const isStep = event.navigationType === 'push';
    if (isStep && event.hashChange) {
      event.preventDefault();
      addStep(() => location.replace(url));
    }
    if (!leadsAway(event)) return;
    // Safari takes a link to the page's own address for a step.
    const isReplacing = !isStep || url === location.href;
    if (isFree(event) && (asks || isStep)) {
      event.preventDefault();
      askToLeave(url, isReplacing);
    } else if (isStep || isFree(event)) tell('leave', {url, isReplacing});
  });
  // Before 26.2 Safari tells of no moves, so at least links are heard.
  if (!window.navigation)
    addEventListener('click', event => {
      const link = (event.target as Element).closest?.<HTMLAnchorElement>('a[href]');
      // A file to save, or a page for a new window, doesn't take this one's place.
      if (!link?.href.startsWith?.('http') || event.defaultPrevented || link.matches('[download], [target]'))
        return;
      const url = link.href;
      event.preventDefault();
      if (url === location.href) leaveFor({url, isReplacing: true});
      else if (url.split('#')[0] === location.href.split('#')[0]) addStep(() => location.replace(url));
      else askToLeave(url);
    });

  return {step: () => `${page} ${step}`, back: ({entry}) => stepTo(Number(entry.split(' ')[1])), leaveFor};
};
