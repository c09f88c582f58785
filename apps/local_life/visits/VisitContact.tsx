import type {Id} from '@library/core/id';
import {EmployeeChip} from '@library/shared/people';
import {LoadState, type LoadStateProps} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {colors, Text, View} from 'vantel';

type Props = {
  label: string;
  name: string | undefined;
  employeeId?: Id | undefined;
  /** The state of the name while it is loading. */
  load?: LoadStateProps | undefined;
};

export const VisitContact = ({label, name, employeeId = '', load}: Props) => (
  <View style={styles.contact}>
    <Text style={styles.label}>{`${label}:`}</Text>
    <LoadState isSmall {...load} style={styles.load}>
      {name ? (
        <EmployeeChip name={name} employeeId={employeeId} size={32} style={styles.person} />
      ) : (
        <Text>--</Text>
      )}
    </LoadState>
  </View>
);

const styles = StyleSheet.create({
  contact: {flexDirection: 'row', alignItems: 'center', gap: 4, height: 32},
  label: {fontSize: 13, color: colors.grey_9},
  load: {minHeight: 0},
  // The name gets 100 of this width.
  person: {maxWidth: 136},
});
