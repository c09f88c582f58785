import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';

/** The hour and the minute of figures that change all the time. */
export function ClockFace({time}: {time: Date | number}) {
  const looks = useTheme(clockLooks);
  const [hours, minutes] = new Date(time).toTimeString().split(':');
  return (
    <View style={looks.clock}>
      <Text style={looks.digits}>{hours}</Text>
      <Text style={looks.colon}>:</Text>
      <Text style={looks.digits}>{minutes}</Text>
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
    colon: {fontSize: 12, fontWeight: 'bold'},
  });
