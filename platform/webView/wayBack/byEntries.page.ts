// How a page goes back by the browser's history, which names its entries: the page's side of `byEntries.ts`.
window.wayByEntries = ({asks, tell, tellPlace, leadsAway, isFree}) => {
  // The app leads back, because its own entries may lie between the page's.
  const go = history.go.bind(history);
  history.go = (by = 0) => (by < 0 ? tell('goBack', {steps: -by}) : go(by));
  history.back = () => history.go(-1);

  navigation.addEventListener('navigate', event => {
    const {url, index} = event.destination;
    const isBack =
      event.navigationType === 'traverse' &&
      index < (navigation.currentEntry as NavigationHistoryEntry).index;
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
      if (!navigation.entries().some(({key}) => key === entry)) return go(-(distance as number));
      const {committed, finished} = navigation.traverseTo(entry);
      // The next move may cancel this one.
      for (const end of [committed, finished]) end?.catch(() => {});
    },
    leaveFor: ({url, isReplacing}) => (isReplacing ? location.replace(url) : location.assign(url)),
  };
};
