import {useIsPageStill} from '@library/core/navigation';
import {type ReactNode, useState} from 'react';
import {StatusBar, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {Header, type HeaderProps, type IconName, type Theme, useTheme, View} from 'vantel';
import {type PopupItem, PopupMenu} from '../PopupMenu/PopupMenu';
import {HeaderWithBack} from './HeaderWithBack';
import {SafeFooter, SafeHeader} from './SafeHeader';

export type RightPopup = PopupItem & {handler?: (item: RightPopup) => void};

export type ContainerProps = {
  /** The title of a header with a back button. */
  title?: string;
  /** An element at the right end of the header. */
  right?: ReactNode;
  style?: StyleProp<ViewStyle>;
  barStyle?: 'dark-content' | 'light-content' | 'default';
  useSafeHeader?: boolean;
  safeHeaderStyle?: StyleProp<ViewStyle>;
  /** Shows a header without a back button. It is used if `useBackHeader` is set, too. */
  useHeader?: boolean;
  useBackHeader?: boolean;
  headerProps?: HeaderProps;
  useSafeFooter?: boolean;
  safeFooterStyle?: StyleProp<ViewStyle>;
  /** The items of a menu, whose button replaces the right side of the header. */
  rightPopups?: readonly RightPopup[];
  rightPopupIconName?: IconName;
  routeName?: string;
  children?: ReactNode;
};

/** The frame of each page, which keeps clear of the system's bars and has one of two headers. */
export function Container({
  title = '',
  right,
  style,
  barStyle = 'dark-content',
  useSafeHeader = true,
  safeHeaderStyle,
  useHeader = false,
  useBackHeader = title !== '',
  headerProps,
  useSafeFooter = true,
  safeFooterStyle,
  rightPopups = [],
  rightPopupIconName = 'more',
  children,
}: ContainerProps) {
  const looks = useTheme(containerLooks);
  const [isMenuOpen, setMenuOpen] = useState(false);
  const isStill = useIsPageStill();
  const header: HeaderProps = {
    title,
    ...(right !== undefined && {rightNode: [{node: right}]}),
    ...headerProps,
    ...(rightPopups.length > 0 && {
      rightNode: [{iconType: rightPopupIconName, text: '更多', handler: () => setMenuOpen(true)}],
    }),
  };
  return (
    <View style={[looks.page, style]}>
      <StatusBar barStyle={barStyle} />
      {useSafeHeader && <SafeHeader style={safeHeaderStyle} />}
      {useHeader ? <Header {...header} /> : useBackHeader && <HeaderWithBack {...header} />}
      <View style={[looks.content, isStill && looks.still]}>{children}</View>
      {useSafeFooter && <SafeFooter style={safeFooterStyle} />}
      {rightPopups.length > 0 && (
        <PopupMenu
          isOpen={isMenuOpen}
          items={rightPopups}
          onClose={() => setMenuOpen(false)}
          onChosen={item => item.handler?.(item)}
        />
      )}
    </View>
  );
}

const containerLooks = (theme: Theme) =>
  StyleSheet.create({
    page: {flex: 1, backgroundColor: theme.color_bg_base},
    content: {flex: 1},
    still: {pointerEvents: 'none'},
  });
