import type {ReactNode} from 'react';
import {Pressable, type PressableProps, StyleSheet} from 'react-native';
import {type Theme, useTheme, View} from 'vantel';

type DotBadgeProps = Omit<PressableProps, 'children' | 'style'> & {
  badgeColor?: string;
  showBadge?: boolean;
  children: ReactNode;
};

/** A button with a dot at its corner when there is news. */
export function DotBadge({badgeColor, showBadge = true, children, ...button}: DotBadgeProps) {
  return (
    <Pressable accessibilityRole="button" {...button}>
      {children}
      {showBadge && <NewsDot color={badgeColor} />}
    </Pressable>
  );
}

export function NewsDot({color}: {color?: string | undefined}) {
  const looks = useTheme(dotLooks);
  return (
    <View
      accessibilityRole="image"
      accessibilityLabel="有新消息"
      style={[looks.dot, color !== undefined && {backgroundColor: color}]}
    />
  );
}

const dotLooks = (theme: Theme) =>
  StyleSheet.create({
    dot: {
      position: 'absolute',
      top: -3,
      right: -3,
      width: 6,
      height: 6,
      borderRadius: 3,
      backgroundColor: theme.color_brand_primary,
    },
  });
