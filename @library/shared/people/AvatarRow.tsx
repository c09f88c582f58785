import {StyleSheet, View} from 'react-native';
import {Text, type Theme, useTheme} from 'vantel';
import {EmployeeAvatar} from './EmployeeAvatar';

export type AvatarRowProps = {
  employeeIds: readonly (number | string)[];
  size?: number;
  /** How far each covers the one before. */
  overlap?: number;
  most?: number;
  /** How many others there are, in a circle behind them. */
  showsRest?: boolean;
};

/** The first of several people, side by side. */
export function AvatarRow({
  employeeIds,
  size = 18,
  overlap = 4,
  most = 5,
  showsRest = false,
}: AvatarRowProps) {
  const looks = useTheme(rowLooks);
  const rest = employeeIds.length - most;
  const covering = {marginLeft: -overlap};
  return (
    <View style={looks.row}>
      {employeeIds.slice(0, most).map((employeeId, at) => (
        <EmployeeAvatar key={employeeId} employeeId={employeeId} size={size} style={at > 0 && covering} />
      ))}
      {showsRest && rest > 0 && (
        <View style={[looks.rest, covering, {minWidth: size, height: size, borderRadius: size / 2}]}>
          <Text style={looks.count}>{rest}</Text>
        </View>
      )}
    </View>
  );
}

const rowLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {flexDirection: 'row', alignItems: 'center'},
    rest: {alignItems: 'center', justifyContent: 'center', backgroundColor: theme.grey_3},
    count: {color: theme.color_text_content, fontSize: 10, lineHeight: 14},
  });
