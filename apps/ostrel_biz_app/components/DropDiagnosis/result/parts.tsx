import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {fonts, Text, type Theme, useTheme, View} from 'vantel';
import type {AdvDataRow} from '../../../api/diagnosis';
import {writeFigure} from './sections';

/** A title with its lines under it. */
export function Section({title, children}: {title: string; children?: ReactNode}) {
  const looks = useTheme(partLooks);
  return (
    <View style={looks.section}>
      <Text style={looks.title}>{title}</Text>
      {children}
    </View>
  );
}

export function Line({children, isDark = false}: {children: ReactNode; isDark?: boolean}) {
  const looks = useTheme(partLooks);
  return (
    <Text selectable style={[looks.line, isDark && looks.dark]}>
      {children}
    </Text>
  );
}

export function Note({children}: {children: string}) {
  const looks = useTheme(partLooks);
  return <Text style={looks.note}>{children}</Text>;
}

/** A figure in the format that the back end names. */
export function FormattedFigure(figure: Pick<AdvDataRow, 'data' | 'format_type'>) {
  const looks = useTheme(partLooks);
  return <Text style={looks.figure}>{writeFigure(figure)}</Text>;
}

export const partLooks = (theme: Theme) =>
  StyleSheet.create({
    section: {gap: 6},
    title: {
      fontSize: 15,
      lineHeight: 22,
      fontWeight: theme.font_weight_semibold,
      color: theme.color_text_title,
    },
    line: {...fonts.h6, color: theme.grey_10},
    dark: {color: theme.grey_11},
    note: {...fonts.h7, color: theme.color_text_placeholder},
    figure: {...fonts.h6, color: theme.grey_11},
  });
