/*
 * Draws a given moment as hours and minutes in the device's time zone. It keeps no timer: the
 * figures change only when the parent passes another `time`.
 */
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';

export type ClockFaceProps = {
  time: Date | number;
  /** Draws each pair of digits larger and in a square. */
  hasSquares?: boolean;
};

/** The time of figures that change all the time, as hours and minutes. */
export function ClockFace({time, hasSquares = false}: ClockFaceProps) {
  const looks = useTheme(clockLooks);
  // `toTimeString` gives text such as "09:05:07 GMT+0800", so the first two parts are "09" and
  // "05", already padded to two digits. An invalid date would put "Invalid Date" in the place of
  // the hours.
  const [hours, minutes] = new Date(time).toTimeString().split(':');
  // The square style replaces the other one instead of adding to it, so it takes over neither the
  // monospace font nor the bold weight.
  const digits = hasSquares ? looks.square : looks.digits;
  return (
    <View style={looks.clock}>
      <Text style={digits}>{hours}</Text>
      <Text style={looks.colon}>:</Text>
      <Text style={digits}>{minutes}</Text>
    </View>
  );
}

const clockLooks = (theme: Theme) =>
  StyleSheet.create({
    clock: {flexDirection: 'row', alignItems: 'center', gap: 3},
    digits: {
      paddingHorizontal: 3,
      borderWidth: 1,
      borderColor: theme.grey_5,
      borderRadius: 3,
      fontFamily: 'monospace',
      fontSize: 12,
      lineHeight: 16,
      fontWeight: 'bold',
    },
    square: {
      width: 20,
      height: 20,
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: theme.grey_5,
      borderRadius: 4,
      fontSize: 14,
      lineHeight: 19,
      textAlign: 'center',
    },
    colon: {fontSize: 12, fontWeight: 'bold'},
  });
