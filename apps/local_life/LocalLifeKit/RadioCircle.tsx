import {FormRow, RadioOptions, type RadioOptionsProps} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {View} from 'vantel';

type Props<Value extends string> = RadioOptionsProps<Value> & {label: string; fault: string | undefined};

export const yesNo = [
  {value: '0', label: '否'},
  {value: '1', label: '是'},
] as const;

/** One of a few, all in sight. */
export const RadioCircle = <Value extends string>({label, fault, ...options}: Props<Value>) => (
  <FormRow required label={label} right={null} warning={fault ?? ''}>
    <View style={styles.end}>
      <RadioOptions accessibilityLabel={label} {...options} />
    </View>
  </FormRow>
);

const styles = StyleSheet.create({end: {flex: 1, alignItems: 'flex-end'}});
