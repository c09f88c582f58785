// How a page goes back by the browser's history, which names its entries: the page's side of `byEntries.ts`.
window.wayByEntries = ({asks, tell, tellPlace, leadsAway, isFree}) => {
  /** Ignores the rejections of a move that the next one has cancelled. */
  const move = ({committed, finished}) => [committed, finished].forEach(end => end.catch(() => {}));

  // The app leads back, because its own entries may lie between the page's.
  const go = history.go.bind(history);
  history.go = (by = 0) => (by < 0 ? tell('goBack', {steps: -by}) : go(by));
  history.back = () => history.go(-1);

  navigation.addEventListener('navigate', event => {
    const {url, index} = event.destination;
    const isBack = event.navigationType === 'traverse' && index < navigation.currentEntry.index;
    if (!leadsAway(event) && !isBack) return;
    const isReplacing = isBack || event.navigationType === 'replace';
    if (asks && isFree(event)) {
      event.preventDefault();
      tell('ask', {url, isReplacing});
    } else tell('leave', {url, isReplacing});
  });
  navigation.addEventListener('currententrychange', tellPlace);

  return {
    step: () => navigation.currentEntry?.key,
    // By its name, because frames within the page may have made steps, too. Pages of other hosts have none here.
    back({entry, distance}) {
      if (navigation.entries().some(({key}) => key === entry)) move(navigation.traverseTo(entry));
      else go(-distance);
    },
    leaveFor: ({url, isReplacing}) => (isReplacing ? location.replace(url) : location.assign(url)),
  };
};
