import {Pressable, StyleSheet} from 'react-native';
import {fonts, Text, type Theme, useTheme} from 'vantel';
import {ArrowRightIcon} from './icons';

/** A link at the foot of a detail page. */
export function LinkRow({label, onPress}: {label: string; onPress: () => void}) {
  const looks = useTheme(rowLooks);
  return (
    <Pressable accessibilityRole="link" style={looks.row} onPress={onPress}>
      <Text style={looks.label}>{label}</Text>
      <ArrowRightIcon />
    </Pressable>
  );
}

const rowLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      padding: theme.padding_md,
      borderRadius: theme.border_radius_md,
      backgroundColor: theme.primary_1,
    },
    label: {color: theme.color_text_content, ...fonts.h4},
  });
