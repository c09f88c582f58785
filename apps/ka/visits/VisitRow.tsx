import {FormRow, type FormRowProps} from '@library/shared/ui';
import {StyleSheet} from 'react-native';

/** A row of a visit's form, with an arrow if a press leads somewhere. Names and addresses are shown in full. */
export function VisitRow({disabled = false, right, numberOfLines = 0, onPress, ...row}: FormRowProps) {
  const canPress = onPress !== undefined && !disabled;
  return (
    <FormRow
      {...row}
      disabled={disabled}
      numberOfLines={numberOfLines}
      right={right ?? (canPress ? undefined : null)}
      style={[styles.row, row.style]}
      onPress={onPress}
    />
  );
}

/** A fact that can't be changed here. */
export const FactRow = ({label, content}: {label: string; content: string | undefined}) => (
  <VisitRow disabled label={label} content={content || '--'} />
);

const styles = StyleSheet.create({row: {paddingHorizontal: 16}});
