/*
 * Draws a rounded card with a title line and the given children below it. It keeps no state and
 * leaves all content to its caller.
 */
import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';

export type ReportSectionCardProps = {
  title: ReactNode;
  /** At the right. */
  extra?: ReactNode;
  /**
   * React calls it with the View on mounting and with null on removal, so the receiver has to take
   * both. A new function at a later render is called anew as well.
   */
  getContainerRef?: (frame: View | null) => void;
  children: ReactNode;
};

/** The frame of each section of a report, and of its receivers. */
export function ReportSectionCard({title, extra, getContainerRef, children}: ReportSectionCardProps) {
  const looks = useTheme(cardLooks);
  return (
    <View ref={getContainerRef} style={looks.card}>
      <View style={looks.head}>
        <Text style={looks.title}>{title}</Text>
        <Text style={looks.extra}>{extra}</Text>
      </View>
      {children}
    </View>
  );
}

/**
 * Only extra may shrink, so a long text there gives way and the title keeps its width.
 */
const cardLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {
      padding: theme.padding_md,
      borderRadius: theme.border_radius_lg,
      backgroundColor: theme.color_bg_white,
    },
    head: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: theme.padding_sm,
      marginBottom: theme.padding_xs,
    },
    title: {
      color: theme.color_text_title,
      fontSize: theme.font_size_h3,
      lineHeight: theme.line_height_h3,
      fontWeight: theme.font_weight_medium,
    },
    extra: {flexShrink: 1, color: theme.color_text_placeholder, fontSize: theme.font_size_h6},
  });
