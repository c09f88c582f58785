import {ClockFace} from '@library/shared/ui';
import {Pressable, StyleSheet} from 'react-native';
import {fonts, Icon, Text, type Theme, useTheme} from '@norrvik-tesk/vantel';

/** Of when the figures are. It stands still until they are loaded anew. */
export function RefreshClock({time, onRefresh}: {time: Date; onRefresh: () => void}) {
  const looks = useTheme(clockLooks);
  return (
    <>
      <ClockFace hasSquares time={time} />
      <Pressable accessibilityRole="button" hitSlop={8} style={looks.refresh} onPress={onRefresh}>
        <Icon name="refresh" size={12} color={looks.refreshText.color} />
        <Text style={looks.refreshText}>刷新</Text>
      </Pressable>
    </>
  );
}

const clockLooks = (theme: Theme) =>
  StyleSheet.create({
    refresh: {flexDirection: 'row', alignItems: 'center', gap: 2, marginRight: 'auto'},
    refreshText: {...fonts.h7, color: theme.color_text_placeholder},
  });
