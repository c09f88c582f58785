import type {ReactNode} from 'react';
import {StyleSheet, useWindowDimensions} from 'react-native';
import {Text, type Theme, useTheme, View} from '@norrvik-tesk/vantel';
import {TipDialog, type TipDialogProps} from '../card/TipDialog';

const SIDE = 12;

/** The width of a page's table. */
export const useTableWidth = () => useWindowDimensions().width - 2 * SIDE;

export type DetailPanelProps = {
  title: string;
  /** Explains the table. */
  tip?: TipDialogProps['content'] | undefined;
  /** Filters below the title. */
  choices?: ReactNode;
  /** The table, as wide as the panel. */
  children: ReactNode;
};

/** The white area with the table of a detail page, which scrolls in it. */
export function DetailPanel({title, tip, choices, children}: DetailPanelProps) {
  const looks = useTheme(panelLooks);
  return (
    <View style={looks.panel}>
      <View style={looks.head}>
        <View style={looks.line}>
          <Text style={looks.title}>{title}</Text>
          {tip && <TipDialog content={tip} />}
        </View>
        {choices}
      </View>
      {children}
    </View>
  );
}

const panelLooks = (theme: Theme) =>
  StyleSheet.create({
    panel: {
      flexShrink: 1,
      marginHorizontal: SIDE,
      marginVertical: 14,
      borderRadius: 10,
      overflow: 'hidden',
      backgroundColor: theme.white,
    },
    head: {padding: 12, gap: 12},
    line: {flexDirection: 'row', alignItems: 'center', gap: 4},
    title: {fontSize: 15, fontWeight: theme.font_weight_medium, color: theme.color_text_title},
  });
