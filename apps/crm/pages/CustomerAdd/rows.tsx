import {usePageInFront} from '@library/core/navigation';
import type {Requested} from '@library/shared/data';
import {PickerField, type PickerFieldProps} from '@library/shared/ui';
import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {Cascader, type CascaderProps, Text, View} from 'vantel';

/** A chosen value has no name until its list is loaded, but it is sent all the same: the row then shows "已选择". */
export const placeholderFor = (value: unknown, placeholder?: string) =>
  [value ?? ''].flat().some(one => one !== '') ? '已选择' : placeholder;

/** The row's label, and the gap behind it. */
const LABEL = {left: 130};

/** A choice from a tree, in a row of the form. */
export function TreeChoice<Node extends object, Value>(props: CascaderProps<Node, Value>) {
  // Closes the tree when another page comes: it would cover that page.
  const {isInFront} = usePageInFront();
  return (
    <View style={styles.tree}>
      <Cascader
        drawerHeight={520}
        hitSlop={LABEL}
        drawerProps={isInFront ? undefined : {visible: false}}
        {...props}
        placeholder={placeholderFor(props.value, props.placeholder)}
      />
    </View>
  );
}

/** A row of the form whose value is chosen on another page or in a sheet. */
export const RowPicker = (props: PickerFieldProps) => (
  <View style={styles.picker}>
    <PickerField textStyle={styles.atTheEnd} {...props} />
  </View>
);

/** The text below a field while its choices are loading, or after that has failed. */
export function loadHelp({isLoading, error, reload}: Requested<unknown>, loadingText?: string): ReactNode {
  if (isLoading) return loadingText;
  if (error === undefined) return undefined;
  return (
    <Text accessibilityRole="button" onPress={() => void reload()}>
      加载失败，点击重试
    </Text>
  );
}

const styles = StyleSheet.create({
  picker: {flex: 1},
  atTheEnd: {flex: 1, textAlign: 'right'},
  // The row above has a height of its own.
  tree: {flex: 1, marginVertical: -10},
});
