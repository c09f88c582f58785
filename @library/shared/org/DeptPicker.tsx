import {type ReactNode, useState} from 'react';
import {Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native';
import {Icon, type IconName, Text, type Theme, useTheme} from 'vantel';
import {DeptSheet, type DeptSheetProps} from './DeptSheet';

export type DeptPickerProps = Omit<DeptSheetProps, 'visible' | 'onClose'> & {
  /** What stands for the choice. */
  label: string;
  prefix?: ReactNode;
  iconColor?: string;
  downIconName?: IconName;
  /** While the sheet is open. */
  upIconName?: IconName;
  /** Where a long label loses its text. */
  ellipsizeMode?: 'head' | 'middle' | 'tail';
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** The chosen department; a press opens the tree. */
export function DeptPicker({
  label,
  title = '部门选择',
  prefix,
  iconColor,
  downIconName = 'down',
  upIconName = downIconName,
  ellipsizeMode = 'middle',
  style,
  textStyle,
  ...sheet
}: DeptPickerProps) {
  const {color_text_title: textColor} = useTheme(allTokens);
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={title}
        style={[styles.row, style]}
        onPress={() => setOpen(true)}
      >
        {prefix}
        <Text numberOfLines={1} ellipsizeMode={ellipsizeMode} style={[styles.label, textStyle]}>
          {label}
        </Text>
        <Icon name={isOpen ? upIconName : downIconName} size={14} color={iconColor ?? textColor} />
      </Pressable>
      <DeptSheet {...sheet} title={title} visible={isOpen} onClose={() => setOpen(false)} />
    </>
  );
}

const allTokens = (theme: Theme) => theme;

const styles = StyleSheet.create({
  label: {flexShrink: 1},
  row: {flexDirection: 'row', alignItems: 'center', gap: 4, flexShrink: 1},
});
