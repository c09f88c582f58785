import {usePagedRows} from '@library/shared/data';
import {useEffect, useEffectEvent} from 'react';
import {DeviceEventEmitter, StyleSheet} from 'react-native';
import {fonts, Text, type Theme, useTheme, View} from 'vantel';
import {API} from '../../api';
import {FOLLOW_UP_SAVED} from '../../api/changes';
import {useChangesOf} from '../../store/changes';
import {pageOf} from '../../store/customers';
import {GrowingTimeline, TimelineEntry} from '../../tracks/timeline';
import {VisitorAvatar} from '../../tracks/VisitorAvatar';
import type {Customer, TrackingLog} from '../types';

const idOf = ({id}: TrackingLog) => id;

/** The follow-ups of a clue or an opportunity. */
export function FollowUpList({of}: {of: Customer}) {
  const looks = useTheme(recordLooks);
  const list = usePagedRows<TrackingLog>({
    request: ({page, limit}) =>
      'opportunityId' in of
        ? pageOf(API.getTrackingLogList, {page, limit, ...of})
        : pageOf(API.getClueTrackingLogList, {page, limit, ...of}),
    trigger: [of],
    // The customer may have been merged with another one.
    refresh: useChangesOf('clues'),
    limit: 15,
  });
  const refresh = useEffectEvent(() => list.refresh());
  useEffect(() => {
    const subscription = DeviceEventEmitter.addListener(FOLLOW_UP_SAVED, () => refresh());
    return () => subscription.remove();
  }, []);
  return (
    <GrowingTimeline
      list={list}
      idOf={idOf}
      renderEntry={({clueName, clueAvatar, employeeName, content, createTime}, place) => (
        <TimelineEntry time={createTime} {...place}>
          <View style={looks.head}>
            <VisitorAvatar picture={clueAvatar} channel={0} size={34} />
            <Text numberOfLines={1} style={looks.name}>
              {clueName}
            </Text>
            <Text style={looks.label}>跟进客户</Text>
          </View>
          <Text style={looks.action}>{`${employeeName ?? ''} 添加了跟进记录`}</Text>
          <Text style={looks.text}>{content}</Text>
        </TimelineEntry>
      )}
    />
  );
}

const recordLooks = (theme: Theme) => {
  const bold = {fontSize: 14, fontWeight: theme.font_weight_semibold, color: theme.color_text_title};
  return StyleSheet.create({
    head: {flexDirection: 'row', alignItems: 'center', gap: 8},
    name: {...bold, flexShrink: 1},
    label: {fontSize: 12, color: theme.color_text_placeholder},
    action: {...bold, marginTop: 8, lineHeight: 22},
    text: {...fonts.h5, color: theme.color_text_content},
  });
};
