import {writeDate} from '@library/shared/dates';
import {StatusTag} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {Button, colors, Text, type Theme, useTheme, View} from 'vantel';
import {DayHeading} from '../components/DayHeading';
import {convertVisitObjName, type VisitRecord} from './model';
import {statusOf} from './status';

type VisitRecordCardProps = {
  data: VisitRecord;
  showStatusTag?: boolean;
  showActionBtn?: boolean;
  /** Shows the day as a heading where it differs from `prevDate`. */
  showDate?: boolean;
  prevDate?: string;
  /** What the card's button does. */
  onPress?: () => void;
};

const tagColors = {3: {color: colors.danger_6, backgroundColor: colors.danger_1}};
const planColors = {color: colors.warning_6, backgroundColor: colors.warning_1};

export function VisitRecordCard({
  data,
  showStatusTag = false,
  showActionBtn = false,
  showDate = false,
  prevDate,
  onPress,
}: VisitRecordCardProps) {
  const looks = useTheme(cardLooks);
  const {status, create_time} = data;
  const {label, action, dateLabel, dateFormat, dateOf} = statusOf(data);
  const date = dateOf(data);
  return (
    <>
      {showDate && !!create_time && (
        <DayHeading date={create_time} prevDate={prevDate} style={looks.heading} />
      )}
      <View style={looks.card}>
        <View style={looks.line}>
          <Text numberOfLines={2} style={looks.name}>
            {convertVisitObjName(data)}
          </Text>
          {!!data.source && <StatusTag text={data.source_desc} fallback={planColors} />}
          {showStatusTag && <StatusTag text={label} status={status} table={tagColors} />}
        </View>
        <Text style={looks.fact}>{`${dateLabel}：${date ? writeDate(date, dateFormat) : '--'}`}</Text>
        {!!data.sign_in_address && <Text style={looks.fact}>{`签到地点：${data.sign_in_address}`}</Text>}
        {showActionBtn && action && (
          <View style={looks.action}>
            <Button size="sm" title={action} onPress={onPress} />
          </View>
        )}
      </View>
    </>
  );
}

const cardLooks = (theme: Theme) =>
  StyleSheet.create({
    heading: {
      paddingHorizontal: 16,
      paddingVertical: 8,
      fontSize: theme.font_size_subContent,
      color: theme.color_text_placeholder,
    },
    card: {gap: 6, padding: 16, backgroundColor: theme.color_bg_white},
    line: {flexDirection: 'row', alignItems: 'flex-start', gap: 8},
    name: {
      flex: 1,
      fontSize: theme.font_size_subTitle,
      lineHeight: theme.line_height_subTitle,
      color: theme.color_text_title,
    },
    fact: {
      fontSize: theme.font_size_subContent,
      lineHeight: theme.line_height_subContent,
      color: theme.color_text_placeholder,
    },
    action: {alignItems: 'flex-end'},
  });
