import {StyleSheet} from 'react-native';
import {View} from 'vantel';
import {FormRow, RadioOptions, type RadioOptionsProps} from '../ui';
import type {Verdict} from './formModel';
import type {ValueRowProps} from './TextRow';

export type RadioRowProps<Value extends number | string> = Omit<ValueRowProps, 'placeholder'> &
  Omit<RadioOptionsProps<Value>, 'accessibilityLabel'> & {fault?: Verdict};

/** A row of a form that shows all its options, of which one is chosen. */
export const RadioRow = <Value extends number | string>({
  label,
  options,
  value,
  disabled,
  alignRight = false,
  fault,
  canClear,
  onChange,
  ...row
}: RadioRowProps<Value>) => (
  <FormRow {...row} label={label} right={null} warning={fault}>
    <View style={[styles.options, alignRight && styles.atTheEnd]}>
      <RadioOptions
        accessibilityLabel={label}
        {...{options, value, disabled, canClear, alignRight, onChange}}
      />
    </View>
  </FormRow>
);

const styles = StyleSheet.create({options: {flex: 1}, atTheEnd: {alignItems: 'flex-end'}});
