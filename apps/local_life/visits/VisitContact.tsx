import type {Id} from '@library/core/id';
import {EmployeeChip} from '@library/shared/people';
import {StyleSheet} from 'react-native';
import {colors, Text, View} from 'vantel';

type Props = {label: string; name: string | undefined; employeeId?: Id | undefined};

/** Somebody who takes part in a visit. */
export const VisitContact = ({label, name, employeeId = ''}: Props) => (
  <View style={styles.contact}>
    <Text style={styles.label}>{`${label}:`}</Text>
    {name ? (
      <EmployeeChip name={name} employeeId={employeeId} size={32} style={styles.person} />
    ) : (
      <Text>--</Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  contact: {flexDirection: 'row', alignItems: 'center', gap: 4, height: 32},
  label: {fontSize: 13, color: colors.grey_9},
  // The name has 100 of it.
  person: {maxWidth: 136},
});
