type Need = {isThere: () => boolean; bring: () => Promise<unknown>};

const needs = new Set<Need>();

/**
 * Registers data that pages need for their first drawing, such as kept forms. Pages are drawn after they have been
 * read.
 */
export const pagesNeed = (need: Need) => void needs.add(need);

export const hasPageNeeds = () => [...needs].every(({isThere}) => isThere());
export const bringPageNeeds = () => Promise.all([...needs].map(({bring}) => bring()));
