import appEventBus from '@library/core/eventBus';
import {safeArea} from '@platform/safeArea';
import type {ReactNode} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';

export type ContainerProps = {
  title: string;
  /** A footer tab has nowhere to go back to. */
  hasBack?: boolean;
  right?: ReactNode;
  children?: ReactNode;
};

/** The frame of every page: the free area at the top, a header, and the page's own content. */
export function Container({title, hasBack = true, right, children}: ContainerProps) {
  const looks = useTheme(containerLooks);
  return (
    <View style={looks.page}>
      <View style={looks.header}>
        <View style={looks.side}>
          {hasBack && (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel="返回"
              onPress={appEventBus.navigateBack}
            >
              <Icon name="left" />
            </Pressable>
          )}
        </View>
        <Text style={looks.title} numberOfLines={1} accessibilityRole="header">
          {title}
        </Text>
        <View style={[looks.side, looks.right]}>{right}</View>
      </View>
      {children}
    </View>
  );
}

const containerLooks = (theme: Theme) =>
  StyleSheet.create({
    page: {flex: 1, backgroundColor: theme.color_bg_base},
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      height: theme.header_height + safeArea.top,
      paddingTop: safeArea.top,
      paddingHorizontal: theme.padding_md,
      backgroundColor: theme.color_bg_white,
    },
    side: {width: theme.header_node_width - theme.padding_md},
    right: {alignItems: 'flex-end'},
    title: {
      flex: 1,
      textAlign: 'center',
      color: theme.color_text_title,
      fontSize: theme.font_size_title,
      fontWeight: theme.font_weight_medium,
    },
  });
