import type {HomeLayoutScope} from '@library/common/session';
import type {Id} from '@library/core/id';
import type {StyleProp, ViewStyle} from 'react-native';

/** A card of an area; other fields are the card's own settings. */
export type ConfigurableCardItem = {
  id: number;
  code: string;
  /** The app that lends the card's component. */
  appKey: string;
  name: string;
  /** 0: stands fixed above the area; the user's own order from 1 on; -1: loads what the others show. */
  order: number;
  show?: boolean;
};

export type ConfigurableViewConfig = {
  id: Id;
  name: string;
  components: readonly ConfigurableCardItem[];
  editConfig?: {show?: boolean; title?: string; emptyTitle?: string};
};

/** Where something stands in its parent and on the screen. */
export type Frame = {x: number; y: number; width: number; height: number; pageX: number; pageY: number};
export type LayoutInfo = {readonly container?: Frame; readonly editButton?: Frame};

/** What a card that an app lends to the home page gets; which fields, depends on where it stands. */
export type HomeCardProps = {
  config?: ConfigurableCardItem;
  appKey?: string;
  layoutInfo?: LayoutInfo | Frame;
  moduleLoading?: boolean;
  style?: StyleProp<ViewStyle>;
  authCodes?: readonly string[];
  showCompanySelector?: boolean;
  /** What the lent choice of department takes. */
  departmentPickerProps?: Readonly<Record<string, any>>;
  [entryProp: string]: unknown;
};

declare global {
  interface LentProps {
    homepage: HomeCardProps;
  }
}

export type AreaScope = HomeLayoutScope | undefined;
