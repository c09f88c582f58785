type Need = {isThere: () => boolean; bring: () => Promise<unknown>};

const needs = new Set<Need>();

/** What pages draw from their first moment on, such as a form that was kept: none is drawn without it. */
export const pagesNeed = (need: Need) => void needs.add(need);

export const hasPageNeeds = () => [...needs].every(({isThere}) => isThere());
export const bringPageNeeds = () => Promise.all([...needs].map(({bring}) => bring()));
