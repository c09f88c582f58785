import {OptionField, type OptionFieldProps, type OptionValue} from '@library/shared/pickers';
import {StyleSheet, View} from 'react-native';

/** The label of a `FieldRow`, and the gap behind it. */
const LABEL = {left: 104};

/** A form's choice in a low drawer, in which long lists scroll. */
export const DrawerSelect = <Value extends OptionValue>(props: OptionFieldProps<Value>) => (
  <View style={styles.field}>
    <OptionField
      hitSlop={LABEL}
      minHeight={280}
      maxHeight={320}
      {...(props.multiple ? props : {isCancelAbove: true, ...props})}
    />
  </View>
);

const styles = StyleSheet.create({field: {flex: 1}});
