import {StyleSheet, View} from 'react-native';
import {Text, type Theme, useTheme} from 'vantel';
import {EmployeeAvatar} from './EmployeeAvatar';

export type AvatarRowProps = {
  employeeIds: readonly (number | string)[];
  size?: number;
  most?: number;
  /** Shows the number of the others in a circle behind the pictures. */
  showsRest?: boolean;
};

/** The pictures of the first of several people, side by side. */
export function AvatarRow({employeeIds, size = 18, most = 5, showsRest = false}: AvatarRowProps) {
  const looks = useTheme(rowLooks);
  const rest = employeeIds.length - most;
  return (
    <View style={looks.row}>
      {employeeIds.slice(0, most).map((employeeId, at) => (
        <EmployeeAvatar
          key={employeeId}
          employeeId={employeeId}
          size={size}
          style={at > 0 && looks.covering}
        />
      ))}
      {showsRest && rest > 0 && (
        <View style={[looks.rest, looks.covering, {minWidth: size, height: size, borderRadius: size / 2}]}>
          <Text style={looks.count}>{rest}</Text>
        </View>
      )}
    </View>
  );
}

const rowLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {flexDirection: 'row', alignItems: 'center'},
    // Each picture overlaps the one before.
    covering: {marginLeft: -4},
    rest: {alignItems: 'center', justifyContent: 'center', backgroundColor: theme.grey_3},
    count: {color: theme.color_text_content, fontSize: 10, lineHeight: 14},
  });
