import {createContext} from 'react';

/**
 * Whether the surrounding page of tabs is the open one. Otherwise its overlays must be hidden, because they would cover
 * the open page.
 */
export const InFront = createContext(true);
