import {createContext, useContext} from 'react';
import * as first from '../../vantel';
import * as firstInner from '../../vantel/inner';
import * as next from '../../vantel/next';
import * as nextInner from '../../vantel/next/inner';

type KitExports = typeof first & typeof firstInner;

const firstKit: KitExports = {...first, ...firstInner};

/** The versions of the kit. Components that only the second one has keep their cases in its folder. */
export const kits = {1: firstKit, 2: {...firstKit, ...next, ...nextInner} as unknown as KitExports};

export type KitVersion = keyof typeof kits;

/** The version of the kit with which the cases are drawn. */
export const KitContext = createContext(firstKit);

export const useKit = () => useContext(KitContext);
