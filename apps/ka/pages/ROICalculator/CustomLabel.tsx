import {Pressable, StyleSheet} from 'react-native';
import {colors, Dialog, type DialogOptions, Icon, Text, type Theme, useTheme, View} from 'vantel';

export type CustomLabelProps = {
  label: string;
  /** Breaks the label into two lines, the first with four characters. */
  expand?: boolean;
  /** Explains the field, behind an icon. */
  tip?: DialogOptions;
};

const FIRST_LINE = 4;

export function CustomLabel({label, expand = false, tip}: CustomLabelProps) {
  const looks = useTheme(labelLooks);
  const lines = expand ? [label.slice(0, FIRST_LINE), label.slice(FIRST_LINE)] : [label];
  return (
    <View style={looks.row}>
      <View>
        {lines.map(line => (
          <Text key={line} style={looks.text}>
            {line}
          </Text>
        ))}
      </View>
      {tip && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`${label}说明`}
          hitSlop={10}
          onPress={() => Dialog.alert({...tip, okText: '我知道了'})}
        >
          <Icon name="question-outline" size={16} color={colors.grey_8} />
        </Pressable>
      )}
    </View>
  );
}

const labelLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {flexDirection: 'row', alignItems: 'center', gap: theme.padding_xxs},
    text: {
      color: theme.color_text_title,
      fontSize: theme.font_size_base,
      lineHeight: theme.line_height_base,
    },
  });
