import {usePageInFront} from '@library/core/navigation';
import type {Requested} from '@library/shared/data';
import {PickerField, type PickerFieldProps} from '@library/shared/ui';
import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {Cascader, type CascaderProps, Text, View} from 'vantel';

/** What is chosen has no name as long as its list can't be loaded. It is sent all the same. */
export const placeholderFor = (value: unknown, placeholder?: string) =>
  [value ?? ''].flat().some(one => one !== '') ? '已选择' : placeholder;

/** A choice from a tree, in a row of the form. */
export function TreeChoice<Node extends object, Value>(props: CascaderProps<Node, Value>) {
  // The open tree would cover another page that comes.
  const {isInFront} = usePageInFront();
  return (
    <View style={styles.tree}>
      <Cascader
        drawerHeight={520}
        drawerProps={isInFront ? undefined : {visible: false}}
        {...props}
        placeholder={placeholderFor(props.value, props.placeholder)}
      />
    </View>
  );
}

/** A choice that is made elsewhere, in a row of the form. */
export const RowPicker = (props: PickerFieldProps) => (
  <View style={styles.picker}>
    <PickerField textStyle={styles.atTheEnd} {...props} />
  </View>
);

/** What stands below a field whose choices are loaded. */
export function loadHelp({loading, error, reload}: Requested<unknown>, loadingText?: string): ReactNode {
  if (loading) return loadingText;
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
  // The row has its own height.
  tree: {flex: 1, marginVertical: -10},
});
