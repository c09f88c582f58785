import {useToday} from '@library/core/today';
import {timeLabel, writeDate} from '@library/shared/dates';
import {listOf} from '@library/shared/http';
import {memo, type ReactNode} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {colors, fonts, Text, type Theme, useTheme, View} from 'vantel';
import {webStyle} from 'vantel/inner';
import {isExternal} from '../../card/model';
import {tipIcon} from '../../tracks/icons';
import {VisitorAvatar} from '../../tracks/VisitorAvatar';
import {
  NAMED_DAYS,
  OTHER_OWNED_OPPORTUNITY,
  OTHERS_TRACKING_CLUE,
  SELF_OWNED_OPPORTUNITY,
  SELF_TRACKING_CLUE,
} from '../../tracks/vocabulary';
import {GenderIcon} from '../GenderIcon';
import type {ToolkitClue} from '../types';

const tracking = {color: colors.warning_6, backgroundColor: colors.warning_1};
/** The icon by `clueBelongingStatus`. Only tracks come with a text for it. */
const belongings: Readonly<Record<number, typeof tracking & {text: string}>> = {
  [SELF_TRACKING_CLUE]: {...tracking, text: '跟进中的线索'},
  [OTHERS_TRACKING_CLUE]: {...tracking, text: '他人跟进中的线索'},
  [SELF_OWNED_OPPORTUNITY]: {
    color: colors.success_6,
    backgroundColor: colors.success_1,
    text: '已置为我的商机',
  },
  [OTHER_OWNED_OPPORTUNITY]: {color: colors.grey_10, backgroundColor: '#F7F6FF', text: '已被他人置为商机'},
};

const runningOut = (color: string) =>
  webStyle({backgroundImage: `linear-gradient(to right, ${color}, ${color}4D)`});

export type ClueCardProps = {
  clue: ToolkitClue;
  onPress: (clue: ToolkitClue) => void;
  /** Must stay the same function: another one draws the card again. */
  renderActions: (clue: ToolkitClue) => ReactNode;
};

/** A visitor who may become a customer. */
export const ClueCard = memo(function ClueCard({clue, onPress, renderActions}: ClueCardProps) {
  const looks = useTheme(cardLooks);
  // Draws the dates again after midnight, as the list draws a row anew only for another record.
  useToday();
  const {clueBelongingStatus = 0, createTime, latestTime} = clue;
  const tags = listOf(clue.tags).filter(tag => typeof tag === 'string');
  const Tip = tipIcon[clueBelongingStatus];
  const belonging = belongings[clueBelongingStatus];
  const industry = [clue.firstIndustryName, clue.secondIndustryName].filter(Boolean).join(' / ');
  // A missing number isn't 0.
  const visits = [
    clue.visitCount !== undefined && `访问${clue.visitCount}次`,
    latestTime && `最近访问 ${timeLabel(latestTime, NAMED_DAYS)}`,
  ].filter(Boolean);
  return (
    <View style={looks.card}>
      <Pressable accessibilityRole="button" style={looks.content} onPress={() => onPress(clue)}>
        <View style={looks.head}>
          <VisitorAvatar picture={clue.clueAvatar} channel={clue.clueChannelType} size={46} />
          <View style={looks.names}>
            <View style={looks.nameRow}>
              <Text style={looks.name} numberOfLines={1}>
                {clue.clueName}
              </Text>
              {!!createTime && <Text style={looks.faint}>{writeDate(createTime, 'YYYY-MM-DD')}</Text>}
            </View>
            {!!clue.companyName && (
              <Text style={looks.text} numberOfLines={1}>
                {clue.companyName}
              </Text>
            )}
          </View>
        </View>
        {tags.length > 0 && (
          <View style={looks.tags}>
            {tags.map(tag => (
              <Text key={tag} style={looks.tag}>
                {tag}
              </Text>
            ))}
          </View>
        )}
        {!!industry && <Text style={looks.text}>{industry}</Text>}
        {!!(clue.clueRegion || clue.clueGender) && (
          <View style={looks.person}>
            <GenderIcon gender={clue.clueGender} />
            <Text style={[looks.text, looks.region]}>{clue.clueRegion}</Text>
          </View>
        )}
        {visits.length > 0 && <Text style={looks.text}>{visits.join('，')}</Text>}
        {!isExternal() && belonging && (
          <View style={[looks.tip, runningOut(belonging.backgroundColor)]}>
            {Tip && <Tip size={14} />}
            <Text style={[looks.tipText, {color: belonging.color}]}>{belonging.text}</Text>
          </View>
        )}
      </Pressable>
      {renderActions(clue)}
    </View>
  );
});

const cardLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {
      marginBottom: 12,
      padding: 12,
      borderRadius: 10,
      backgroundColor: theme.color_bg_white,
      boxShadow: '0 2px 8px rgba(52, 51, 59, 0.06)',
    },
    content: {gap: 8},
    head: {flexDirection: 'row', alignItems: 'center', gap: 10},
    names: {flex: 1, gap: 2},
    nameRow: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8},
    name: {
      flexShrink: 1,
      maxWidth: 160,
      fontSize: 15,
      fontWeight: theme.font_weight_medium,
      color: theme.color_text_title,
    },
    faint: {fontSize: 12, color: theme.color_text_placeholder},
    text: {...fonts.h6, color: theme.color_text_content},
    region: {flexShrink: 1},
    person: {flexDirection: 'row', alignItems: 'center', gap: 4},
    tags: {flexDirection: 'row', flexWrap: 'wrap', gap: 6},
    tag: {
      paddingHorizontal: 6,
      paddingVertical: 2,
      borderRadius: 4,
      overflow: 'hidden',
      fontSize: 11,
      color: colors.white,
      backgroundColor: theme.primary_5,
    },
    tip: {flexDirection: 'row', alignItems: 'center', gap: 6, padding: 8, borderRadius: 6},
    tipText: {flex: 1, fontSize: 13},
  });
