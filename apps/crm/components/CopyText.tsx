import {copyText as copy} from '@library/common/nativeServices';
import {Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native';
import {colors, fonts, Icon, Text, View} from 'vantel';

export type CopyTextProps = {
  label?: string;
  text: string | number;
  /** The text to copy, if it isn't `label`. */
  copyText?: string | number;
  /** The colour of the icon. */
  color?: string;
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** A text with an icon that copies it to the clipboard. */
export const CopyText = ({
  label,
  text,
  copyText = text,
  color = colors.primary_6,
  style,
  labelStyle,
  textStyle,
}: CopyTextProps) => (
  <View style={[styles.row, style]}>
    {label !== undefined && <Text style={[styles.text, styles.label, labelStyle]}>{label}</Text>}
    <Text style={[styles.text, textStyle]}>{text}</Text>
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="复制"
      hitSlop={10}
      onPress={() => void copy(String(copyText), '复制剪贴板成功')}
    >
      <Icon name="copy" size={12} color={color} />
    </Pressable>
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 4},
  text: {...fonts.h6, color: colors.grey_10},
  label: {color: colors.grey_9},
});
