import type {HomeLayoutScope} from '@library/common/session';
import type {Id} from '@library/core/id';
import type {StyleProp, ViewStyle} from 'react-native';

/** A card of an area. Further fields are the card's own settings. */
export type ConfigurableCardItem = {
  id: number;
  code: string;
  /** The app that lends the card's component. */
  appKey: string;
  name: string;
  /**
   * 0: stands above the area and doesn't scroll; from 1 on: the user's own order; -1: invisible, loads the data for the
   * others.
   */
  order: number;
  show?: boolean;
};

export type ConfigurableViewConfig = {
  id: Id;
  name: string;
  components: readonly ConfigurableCardItem[];
  editConfig?: {show?: boolean; title?: string; emptyTitle?: string};
};

/** A view's position in its parent and on the screen. */
export type Frame = {x: number; y: number; width: number; height: number; pageX: number; pageY: number};
export type LayoutInfo = {readonly container?: Frame; readonly editButton?: Frame};

/** The props of a card that an app lends to the home page. Which of them are there depends on its place. */
export type HomeCardProps = {
  config?: ConfigurableCardItem;
  appKey?: string;
  layoutInfo?: LayoutInfo | Frame;
  moduleLoading?: boolean;
  style?: StyleProp<ViewStyle>;
  authCodes?: readonly string[];
  showCompanySelector?: boolean;
  /** The props of the lent department picker. */
  departmentPickerProps?: Readonly<Record<string, any>>;
  [entryProp: string]: unknown;
};

declare global {
  interface LentProps {
    homepage: HomeCardProps;
  }
}

export type AreaScope = HomeLayoutScope | undefined;
