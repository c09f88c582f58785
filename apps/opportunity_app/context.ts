import {createContext, useContext} from 'react';
import {type EnumMap, enumMapDefaultValue, type RecordTypeItem} from './enums';

export type CommonContextValue = {
  readonly enumMap: EnumMap;
  readonly recordTypes: readonly RecordTypeItem[];
  /** Whether `enumMap` and `recordTypes` are still loading. */
  readonly isLoading: boolean;
  /** If it has a title, every page shows this notice in place of its content, with a button for the callback. */
  readonly placeholder: {readonly placeholderTitle?: string; readonly placeholderCallback: () => void};
};

/** Data that all pages of the app use. */
export const CommonContext = createContext<CommonContextValue>({
  enumMap: enumMapDefaultValue,
  recordTypes: [],
  isLoading: false,
  placeholder: {placeholderCallback: () => {}},
});

export const useCommonContext = () => useContext(CommonContext);
