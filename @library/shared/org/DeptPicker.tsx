import {type ReactNode, useState} from 'react';
import {Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native';
import {Icon, type IconName, Text, type Theme, useTheme} from 'vantel';
import {DeptSheet, type DeptSheetProps} from './DeptSheet';

type DeptLabelLooks = {
  /** The name of the chosen department. */
  label: string;
  prefix?: ReactNode;
  iconColor?: string;
  /** Where a long label is cut. */
  ellipsizeMode?: 'head' | 'middle' | 'tail';
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

export type DeptLabelProps = DeptLabelLooks & {title?: string; iconName?: IconName; onPress: () => void};

/** The chosen department as a button, for pages that show several of them and one sheet. */
export function DeptLabel({
  label,
  title = '部门选择',
  prefix,
  iconColor,
  iconName = 'down',
  ellipsizeMode = 'middle',
  style,
  textStyle,
  onPress,
}: DeptLabelProps) {
  const {color_text_title: textColor} = useTheme(allTokens);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${title}：${label}`}
      style={[styles.row, style]}
      onPress={onPress}
    >
      {prefix}
      <Text
        numberOfLines={1}
        ellipsizeMode={ellipsizeMode}
        style={[styles.label, {color: textColor}, textStyle]}
      >
        {label}
      </Text>
      <Icon name={iconName} size={14} color={iconColor ?? textColor} />
    </Pressable>
  );
}

export type DeptPickerProps = DeptLabelLooks &
  Omit<DeptSheetProps, 'visible' | 'onClose'> & {
    downIconName?: IconName;
    /** The icon while the sheet is open. */
    upIconName?: IconName;
  };

/** The chosen department as a button that opens the sheet with all departments. */
export function DeptPicker({
  label,
  title,
  prefix,
  iconColor,
  downIconName,
  upIconName = downIconName,
  ellipsizeMode,
  style,
  textStyle,
  ...sheet
}: DeptPickerProps) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <DeptLabel
        {...{label, title, prefix, iconColor, ellipsizeMode, style, textStyle}}
        iconName={isOpen ? upIconName : downIconName}
        onPress={() => setOpen(true)}
      />
      <DeptSheet {...sheet} title={title} visible={isOpen} onClose={() => setOpen(false)} />
    </>
  );
}

const allTokens = (theme: Theme) => theme;

const styles = StyleSheet.create({
  label: {flexShrink: 1},
  row: {flexDirection: 'row', alignItems: 'center', gap: 4, flexShrink: 1},
});
