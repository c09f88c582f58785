/** Runs in each page: keeps for some seconds what a toast says. The user of an iPhone reads it while his hand rests. */
export function keepToasts() {
  const keep = (said: string) => {
    const mark = document.createElement('i');
    mark.dataset['said'] = said;
    mark.style.cssText = 'position: fixed; width: 1px; height: 1px; opacity: 0; pointer-events: none';
    document.documentElement.append(mark);
    setTimeout(() => mark.remove(), 5000);
  };
  new MutationObserver(changes => {
    for (const node of changes.flatMap(({addedNodes}) => [...addedNodes]))
      if (node instanceof Element)
        for (const toast of node.querySelectorAll('[role="alert"]')) keep(toast.textContent);
  }).observe(document, {childList: true, subtree: true});
}
