import {EmployeeAvatar} from '@library/shared/people';
import {Pressable, StyleSheet, useWindowDimensions} from 'react-native';
import {Icon, Progress, Text, type Theme, useTheme, View} from 'vantel';

export type VisitStatistics = {
  signInIds: readonly (number | string)[];
  signInNum: number;
  totalNum: number;
};

export type VisitStatisticsHeaderProps = {data: VisitStatistics; gotoNotCheckDetail: () => void};

const MARGIN = 16;
const DIGITS_WIDTH = 140;

/** How many members of a team have made a visit, and how many haven't. */
export function VisitStatisticsHeader({data, gotoNotCheckDetail}: VisitStatisticsHeaderProps) {
  const looks = useTheme(headerLooks);
  const {width} = useWindowDimensions();
  const {signInIds, signInNum, totalNum} = data;
  const hasMore = signInIds.length > 4;
  return (
    <View style={looks.card}>
      <View style={looks.line}>
        <Text style={looks.title}>拜访统计</Text>
        {signInNum < totalNum && (
          <Pressable accessibilityRole="button" style={looks.line} hitSlop={10} onPress={gotoNotCheckDetail}>
            <Text style={looks.link}>查看未拜访</Text>
            <Icon name="right" size={14} color={looks.link.color} />
          </Pressable>
        )}
      </View>
      <View style={looks.people}>
        {signInIds.slice(0, hasMore ? 3 : 4).map(id => (
          <EmployeeAvatar key={id} employeeId={id} size={28} />
        ))}
        {hasMore && <Text style={looks.text}>{'... '}</Text>}
        <Text style={looks.text}>{`${signInIds.length}人完成签到`}</Text>
      </View>
      <View style={looks.line}>
        <Progress
          strokeWidth={6}
          strokeLinecap="round"
          max={1}
          value={totalNum > 0 ? signInNum / totalNum : 0}
          width={width - 2 * MARGIN - DIGITS_WIDTH}
        />
        <Text style={looks.digits}>{`${signInNum}/${totalNum}`}</Text>
      </View>
    </View>
  );
}

const headerLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {gap: 12, marginBottom: 10, padding: MARGIN, backgroundColor: theme.color_bg_white},
    line: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
    people: {flexDirection: 'row', alignItems: 'center', gap: 4},
    title: {
      fontSize: theme.font_size_title,
      fontWeight: theme.font_weight_medium,
      color: theme.color_text_title,
    },
    link: {fontSize: theme.font_size_subContent, color: theme.color_text_placeholder},
    text: {fontSize: theme.font_size_subContent, color: theme.color_text_content},
    digits: {
      width: DIGITS_WIDTH,
      textAlign: 'right',
      fontSize: 28,
      lineHeight: 36,
      fontWeight: theme.font_weight_medium,
      color: theme.color_text_title,
    },
  });
