import {createContext, useContext} from 'react';
import {type EnumMap, enumMapDefaultValue, type RecordTypeItem} from './enums';

export type CommonContextValue = {
  readonly enumMap: EnumMap;
  readonly recordTypes: readonly RecordTypeItem[];
  /** With a title every page shows this in place of its content, and offers the callback. */
  readonly placeholder: {readonly placeholderTitle?: string; readonly placeholderCallback: () => void};
};

/** What all pages of the app share. */
export const CommonContext = createContext<CommonContextValue>({
  enumMap: enumMapDefaultValue,
  recordTypes: [],
  placeholder: {placeholderCallback: () => {}},
});

export const useCommonContext = () => useContext(CommonContext);
