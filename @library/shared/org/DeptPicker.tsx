import {type ReactNode, useState} from 'react';
import {Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native';
import {CascaderSliding, Icon, type IconName, Text, Toast} from 'vantel';
import {type DeptNode, followPath, withoutEmployees} from './deptTree';

export type DeptPickerProps = {
  tree: readonly DeptNode[];
  /** The way to what is chosen, from the top. */
  value: readonly (number | string)[];
  /** What stands for the choice. */
  label: string;
  title?: string;
  prefix?: ReactNode;
  iconColor?: string;
  downIconName?: IconName;
  /** Where a long label loses its text. */
  ellipsizeMode?: 'head' | 'middle' | 'tail';
  hideEmployees?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** A department was opened whose people may have to be loaded. */
  onOpened?: (path: readonly DeptNode[]) => void;
  onConfirm: (path: readonly DeptNode[]) => void;
};

/** Chooses a department or a person from a tree. It knows no store and no request. */
export function DeptPicker({
  tree,
  value,
  label,
  title = '部门选择',
  prefix,
  iconColor = '#34333B',
  downIconName = 'down',
  ellipsizeMode = 'middle',
  hideEmployees = false,
  style,
  textStyle,
  onOpened,
  onConfirm,
}: DeptPickerProps) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);

  const confirm = (values: readonly unknown[]) => {
    // The picker's own entries may carry no more than a label and a value.
    const path = followPath(tree, values as readonly (number | string)[]);
    if (path.length === 0) return void Toast.info('请选择部门');
    onConfirm(path);
    close();
  };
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
        <Icon name={downIconName} size={14} color={iconColor} />
      </Pressable>
      <CascaderSliding
        title={title}
        visible={isOpen}
        data={hideEmployees ? withoutEmployees(tree) : tree}
        value={value}
        onCancel={close}
        onMaskPress={close}
        onConfirm={confirm}
        onPickerChange={(_value, _node, selected) => {
          const path = followPath(
            tree,
            selected.map((entry: {value: unknown}) => entry.value as string),
          );
          if (path.length > 0 && path.length === selected.length) onOpened?.(path);
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  label: {flexShrink: 1},
  row: {flexDirection: 'row', alignItems: 'center', gap: 4, flexShrink: 1},
});
