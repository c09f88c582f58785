import {createContext} from 'react';

export type DropDownHandle = {closeDropDown: () => void};

/** What a drop-down bar tells each of its titles. */
export type ItemPlaceValue = {
  isOpen: boolean;
  /** Where the panel begins in its layer. */
  top: number;
  hasDivider: boolean | 'short';
  maskClosable: boolean;
  portalRootName?: string;
  zIndex?: number;
  press: () => void;
  close: () => void;
};

export const ItemPlace = createContext<ItemPlaceValue>({
  isOpen: false,
  top: 0,
  hasDivider: false,
  maskClosable: true,
  press: () => {},
  close: () => {},
});
