/*
 * Shows the state of the draft at the left and a link to the DailyReportCase page at the right. A
 * failed save takes the place of the saved time, even if an earlier time is known.
 */
import {usePageNavigation} from '@library/core/navigation';
import {useToday} from '@library/core/today';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import {formatDailyReportCacheTime} from '../model/content';

type DraftLineProps = {time: Date | string | undefined; hasFailed: boolean};

/** When the draft was saved, and the way to examples. */
export function DraftLine({time, hasFailed}: DraftLineProps) {
  const looks = useTheme(lineLooks);
  const {navigateNext} = usePageNavigation<'ka'>();
  // The time names the day, so it changes at midnight.
  useToday();
  // Worked out at each render, which is why useToday is called above though its result is dropped.
  // Without a time the text is empty, but its element stays, so space-between still keeps the link
  // at the right.
  const saved = time ? `草稿已保存 ${formatDailyReportCacheTime(time)}` : '';
  return (
    <View style={looks.line}>
      <Text style={looks.text}>{hasFailed ? '草稿尚未保存' : saved}</Text>
      <Pressable
        accessibilityRole="button"
        hitSlop={10}
        style={looks.link}
        onPress={() => navigateNext({routeName: 'DailyReportCase'})}
      >
        <Text style={looks.linkText}>日报示例</Text>
        <Icon name="right" size={12} color={looks.linkText.color} />
      </Pressable>
    </View>
  );
}

const lineLooks = (theme: Theme) =>
  StyleSheet.create({
    line: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
    text: {color: theme.color_text_placeholder, fontSize: theme.font_size_h6},
    link: {flexDirection: 'row', alignItems: 'center', gap: 2},
    linkText: {color: theme.color_brand_primary, fontSize: theme.font_size_h6},
  });
