import {createContext} from 'react';

export type DropDownHandle = {closeDropDown: () => void};

/** The context in which a drop-down bar draws its titles. */
export type ItemPlaceValue = {
  isOpen: boolean;
  /** The distance from the top of the layer to the panel. */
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
