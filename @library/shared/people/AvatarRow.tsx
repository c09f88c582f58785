import {StyleSheet, View} from 'react-native';
import {EmployeeAvatar} from './EmployeeAvatar';

export type AvatarRowProps = {
  employeeIds: readonly (number | string)[];
  size?: number;
  /** How far each covers the one before. */
  overlap?: number;
  most?: number;
};

/** The first of several people, side by side. */
export const AvatarRow = ({employeeIds, size = 18, overlap = 4, most = 5}: AvatarRowProps) => (
  <View style={styles.row}>
    {employeeIds.slice(0, most).map((employeeId, at) => (
      <EmployeeAvatar
        key={employeeId}
        employeeId={employeeId}
        size={size}
        style={at > 0 && {marginLeft: -overlap}}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({row: {flexDirection: 'row', alignItems: 'center'}});
