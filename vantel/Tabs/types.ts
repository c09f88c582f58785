import type {ReactNode} from 'react';
import type {LayoutRectangle, StyleProp, TextStyle, ViewStyle} from 'react-native';

export type TabKey = string | number;

export type TabItem = {
  title: ReactNode;
  /** By default the tab's position. */
  tabKey?: TabKey;
  screen?: ReactNode;
  className?: string;
};

export type GoToTab = (key: TabKey, silent?: boolean) => void;

export type TabBarItemArgs = {
  /** The key of the tab that this title belongs to. */
  currentPage: TabKey;
  /** The key of the open tab. */
  activePage: TabKey;
  itemData: TabItem;
  goToTab: GoToTab;
};

export type TabBarOptions = {
  /** How many titles the bar shows at once. */
  tabBarShowLimit?: number;
  /** Titles of the same width, or as wide as their texts. */
  tabBarAlign?: 'center' | (string & {});
  underLine?: boolean;
  renderTabBar?: (args: TabBarItemArgs) => ReactNode;
  onTabBarLayout?: (layout: LayoutRectangle, key: TabKey) => void;
  tabBarStyle?: StyleProp<ViewStyle>;
  tabBarItemStyle?: StyleProp<ViewStyle>;
  activeTabStyle?: StyleProp<ViewStyle>;
  tabBarTextStyle?: StyleProp<TextStyle>;
  activeTextStyle?: StyleProp<TextStyle>;
};
