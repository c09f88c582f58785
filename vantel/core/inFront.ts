import {createContext} from 'react';

/** Whether the page of tabs around it is the one in view: what it has open in a layer above would cover the others. */
export const InFront = createContext(true);
