import {writeDate} from '@library/shared/dates';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';

/** Of when the figures are. It stands still until they are loaded anew. */
export function RefreshClock({time, onRefresh}: {time: Date; onRefresh: () => void}) {
  const looks = useTheme(clockLooks);
  return (
    <>
      <View style={looks.clock}>
        <Text style={looks.digits}>{writeDate(time, 'HH')}</Text>
        <Text style={looks.colon}>:</Text>
        <Text style={looks.digits}>{writeDate(time, 'mm')}</Text>
      </View>
      <Pressable accessibilityRole="button" hitSlop={8} style={looks.refresh} onPress={onRefresh}>
        <Icon name="refresh" size={12} color={looks.refreshText.color} />
        <Text style={looks.refreshText}>刷新</Text>
      </Pressable>
    </>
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
    refresh: {flexDirection: 'row', alignItems: 'center', gap: 2, marginRight: 'auto'},
    refreshText: {fontSize: 12, lineHeight: 18, color: theme.color_text_placeholder},
  });
