import {writeDate} from '@library/shared/dates';
import {StatusTag} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {convertVisitObjName, type VisitRecord} from '../../visits/model';
import {statusOf} from '../../visits/status';

const timeOf = (time: string | undefined) => (time ? writeDate(time, 'HH:mm') : '--');

/** The visits of a day, one below the other along a line. */
export function VisitTimeline({visits}: {visits: readonly VisitRecord[]}) {
  const looks = useTheme(timelineLooks);
  return (
    <View style={looks.list}>
      {visits.map((visit, at) => (
        <View key={visit.id} style={looks.visit}>
          <Text style={looks.time}>{timeOf(visit.create_time)}</Text>
          <View style={looks.track}>
            <View style={looks.dot} />
            {at < visits.length - 1 && <View style={looks.line} />}
          </View>
          <View style={looks.facts}>
            <View style={looks.head}>
              <Text style={looks.name}>{convertVisitObjName(visit)}</Text>
              <StatusTag text={statusOf(visit).label} />
            </View>
            {!!visit.sign_in_address && <Text style={looks.fact}>{visit.sign_in_address}</Text>}
            {!!visit.sign_out_time && (
              <Text style={looks.fact}>{`签退时间：${timeOf(visit.sign_out_time)}`}</Text>
            )}
            {!!visit.remark && <Text style={looks.fact}>{`备注：${visit.remark}`}</Text>}
          </View>
        </View>
      ))}
    </View>
  );
}

const timelineLooks = (theme: Theme) =>
  StyleSheet.create({
    list: {paddingHorizontal: 16, paddingTop: 16, backgroundColor: theme.color_bg_white},
    visit: {flexDirection: 'row', gap: 12},
    time: {
      width: 42,
      fontSize: theme.font_size_subContent,
      lineHeight: theme.line_height_subTitle,
      color: theme.color_text_placeholder,
    },
    track: {alignItems: 'center', width: 8},
    dot: {width: 8, height: 8, marginTop: 8, borderRadius: 4, backgroundColor: theme.color_brand_primary},
    line: {flex: 1, width: 1, marginTop: 4, marginBottom: -4, backgroundColor: theme.color_divider_line},
    facts: {flex: 1, gap: 4, paddingBottom: 20},
    head: {flexDirection: 'row', alignItems: 'flex-start', gap: 8},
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
  });
