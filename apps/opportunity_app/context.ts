import {createContext, useContext} from 'react';
import {type EnumMap, enumMapDefaultValue, type RecordTypeItem} from './enums';

export type CommonContextValue = {
  readonly enumMap: EnumMap;
  readonly recordTypes: readonly RecordTypeItem[];
  /** Both are still on their way. */
  readonly isLoading: boolean;
  /** With a title every page shows this in place of its content, and offers the callback. */
  readonly placeholder: {readonly placeholderTitle?: string; readonly placeholderCallback: () => void};
};

/** What all pages of the app share. */
export const CommonContext = createContext<CommonContextValue>({
  enumMap: enumMapDefaultValue,
  recordTypes: [],
  isLoading: false,
  placeholder: {placeholderCallback: () => {}},
});

export const useCommonContext = () => useContext(CommonContext);
