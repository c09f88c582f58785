import {useToday} from '@library/core/today';
import {timeLabel} from '@library/shared/dates';
import {memo, type ReactNode, useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {fonts, Text, type Theme, useTheme, View} from 'vantel';
import {isExternal} from '../card/model';
import {HINT_ICON_MAP} from './icons';
import {titleOf} from './text';
import {TrackContent} from './TrackContent';
import type {VisitorTrack} from './types';
import {VisitorAvatar} from './VisitorAvatar';
import {NAMED_DAYS} from './vocabulary';

export type TrackItemProps = {
  radarInfo: VisitorTrack;
  navigateToDetail: (track: VisitorTrack) => void;
  /** Draws buttons for the visitor. Must stay the same function: another one draws the card again. */
  renderActions?: ((track: VisitorTrack) => ReactNode) | undefined;
};

/** One activity of a visitor. */
export const TrackItem = memo(function TrackItem({
  radarInfo,
  navigateToDetail,
  renderActions,
}: TrackItemProps) {
  const looks = useTheme(itemLooks);
  // Draws the dates again after midnight, as the list draws a row anew only for another record.
  useToday();
  // Removes the mark of an unread track at once, before the next page is there.
  const [isOpened, setOpened] = useState(false);
  const {clueBelongingStatus = 0, clueNoteName, clueChannelName, latestTime, actionLabel = ''} = radarInfo;
  const Hint = HINT_ICON_MAP[clueBelongingStatus];
  return (
    <View style={looks.card}>
      <Pressable
        accessibilityRole="button"
        onPress={() => {
          setOpened(true);
          navigateToDetail(radarInfo);
        }}
      >
        <View style={looks.head}>
          <VisitorAvatar
            picture={radarInfo.clueChannelAvatar}
            channel={radarInfo.clueChannelType}
            isUnread={!isOpened && radarInfo.haveRead === false}
          />
          <Text style={looks.name} numberOfLines={1}>
            {clueNoteName || clueChannelName}
          </Text>
          {!isExternal() && (
            <View style={looks.hint}>
              <View>{Hint && <Hint size={12} />}</View>
              <Text style={looks.hintText}>{radarInfo.clueBelongingStatusContentV2}</Text>
            </View>
          )}
        </View>
        <View style={looks.time}>
          {!!latestTime && <Text style={looks.timeText}>{timeLabel(latestTime, NAMED_DAYS)}</Text>}
          <Text style={[looks.timeText, looks.action]}>{actionLabel}</Text>
        </View>
        <Text style={looks.title}>{titleOf(radarInfo)}</Text>
        <TrackContent hasRing track={radarInfo} />
      </Pressable>
      {renderActions?.(radarInfo)}
    </View>
  );
});

const itemLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {
      padding: theme.padding_md,
      borderRadius: theme.border_radius_lg,
      backgroundColor: theme.color_bg_white,
    },
    head: {flexDirection: 'row', alignItems: 'center', gap: 10},
    name: {
      flex: 1,
      fontSize: 14,
      fontWeight: theme.font_weight_medium,
      color: theme.color_text_title,
    },
    // Leaves room for the name beside a long text.
    hint: {maxWidth: '60%', flexDirection: 'row', alignItems: 'center', gap: 4},
    hintText: {flexShrink: 1, fontSize: 13, color: theme.color_text_content},
    time: {flexDirection: 'row', gap: 8, marginTop: 12},
    timeText: {...fonts.h5, color: theme.color_text_title},
    action: {flex: 1},
    title: {marginTop: 2, ...fonts.h5, color: theme.color_text_content},
  });
