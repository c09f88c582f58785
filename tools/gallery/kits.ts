import {createContext, useContext} from 'react';
import * as vantel from '../../vantel';
import * as inner from '../../vantel/inner';

export const firstKit = {...vantel, ...inner};

/** The version of the kit that the cases are drawn with. */
export const KitContext = createContext(firstKit);

export const useKit = () => useContext(KitContext);
