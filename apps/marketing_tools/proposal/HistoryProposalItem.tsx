import {userInstance} from '@library/common/session';
import {usePageNavigation} from '@library/core/navigation';
import {call} from '@library/shared/http';
import {useState} from 'react';
import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {Avatar, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {proposalEvents} from '../analytics/proposalEvents';
import {API} from '../api';
import type {HistoryProps} from './HistoryProposalList';
import {choiceOf, codesOf, type ProposalReader, type ProposalRecord, readingTime} from './model';

async function tellOfTitle(record: ProposalRecord) {
  const {employeeId = ''} = userInstance.getInfo();
  const {companyName} = record;
  const fields = {...codesOf(choiceOf(record)), companyName, employeeId};
  const answer = await call(API.requestProposalId, fields).catch(() => null);
  if (answer !== null) {
    proposalEvents.collectClickHistoryProposalTitleForToolkit(answer?.proposalId ?? '');
  }
}

/** An earlier proposal, with its latest readers. */
export function HistoryProposalItem({
  historyProposalItemData: record,
  handleBackfill,
}: HistoryProps & {historyProposalItemData: ProposalRecord}) {
  const looks = useTheme(itemLooks);
  const {navigateNext} = usePageNavigation<'marketing_tools'>();
  const [isOpen, setOpen] = useState(false);
  const {clueCount, readTimes, duration} = record;
  const readers = record.recentClues ?? [];

  const open = () => {
    void tellOfTitle(record);
    const params = {...choiceOf(record), companyName: record.companyName, canShare: false};
    navigateNext({routeName: 'GastrelProposalDetail', params});
  };
  const toggleReaders = () => {
    setOpen(!isOpen);
    proposalEvents.collectClickHistoryProposalFilterForToolkit(record.industryId2, record.purposeId);
  };
  const industry = [record.industryName1, record.industryName2].filter(Boolean).join('/') || '--';
  return (
    <View style={[looks.item, !isOpen && looks.closed]}>
      <Pressable accessibilityRole="button" onPress={open}>
        <Text style={looks.title}>{record.title || '--'}</Text>
      </Pressable>
      <Text style={looks.reading}>
        {`累计被${clueCount ?? 0}人阅读了${readTimes ?? 0}次，总时长${readingTime(duration)}`}
      </Text>
      <View style={looks.line}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`使用${industry} | ${record.purposeName ?? '--'}`}
          style={looks.chip}
          onPress={() => handleBackfill(choiceOf(record))}
        >
          <Text numberOfLines={1} style={[looks.chipText, looks.chipName]}>
            {industry}
          </Text>
          <Text style={looks.chipText}> | </Text>
          <Text numberOfLines={1} style={[looks.chipText, looks.chipName]}>
            {record.purposeName ?? '--'}
          </Text>
          <Icon name="copy" size={14} color={looks.icon.color} style={looks.copy} />
        </Pressable>
        {readers.length > 0 ? (
          <Pressable
            accessibilityRole="button"
            aria-expanded={isOpen}
            hitSlop={8}
            style={looks.toggle}
            onPress={toggleReaders}
          >
            <Text style={looks.toggleText}>近7天阅读者</Text>
            <Icon name={isOpen ? 'up' : 'down'} size={12} color={looks.icon.color} />
          </Pressable>
        ) : (
          <Text style={looks.nobody}>暂无阅读者</Text>
        )}
      </View>
      {isOpen && (
        <Readers
          readers={readers}
          onChosen={({clueId}) => navigateNext({routeName: 'ClueDetail', params: {clueId, defaultTab: 1}})}
        />
      )}
    </View>
  );
}

type ReadersProps = {readers: readonly ProposalReader[]; onChosen: (reader: ProposalReader) => void};

function Readers({readers, onChosen}: ReadersProps) {
  const looks = useTheme(itemLooks);
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={looks.readers}>
      {readers.map(reader => (
        <Pressable
          key={reader.clueId}
          accessibilityRole="button"
          style={looks.reader}
          onPress={() => onChosen(reader)}
        >
          <Avatar source={reader.avatar ? {uri: reader.avatar} : undefined} style={looks.avatar} />
          <Text numberOfLines={1} style={looks.name}>
            {reader.nickName}
          </Text>
        </Pressable>
      ))}
    </ScrollView>
  );
}

const itemLooks = (theme: Theme) => {
  const small = {fontSize: theme.font_size_tip, lineHeight: theme.line_height_tip};
  return {
    ...StyleSheet.create({
      item: {marginLeft: theme.padding_lg, paddingRight: theme.padding_lg, paddingVertical: theme.padding_md},
      closed: {borderBottomWidth: 1, borderColor: theme.color_divider_line},
      title: {
        fontSize: theme.font_size_base,
        lineHeight: theme.line_height_base,
        fontWeight: theme.font_weight_semibold,
        color: theme.color_text_title,
      },
      reading: {...small, marginVertical: theme.padding_xs, color: theme.color_text_placeholder},
      line: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8},
      chip: {
        flexDirection: 'row',
        alignItems: 'center',
        flexShrink: 1,
        paddingHorizontal: 8,
        paddingVertical: 4,
        borderRadius: theme.border_radius_xs,
        backgroundColor: theme.color_ground,
      },
      chipName: {flexShrink: 1, maxWidth: 99},
      chipText: {...small, color: theme.color_text_content},
      copy: {marginLeft: 4},
      toggle: {flexDirection: 'row', alignItems: 'center', gap: 4},
      toggleText: {...small, color: theme.color_text_content},
      nobody: {...small, color: theme.color_text_placeholder},
      readers: {marginTop: theme.padding_md},
      reader: {alignItems: 'center', gap: 4, width: 64},
      avatar: {width: 40, height: 40, borderRadius: 20},
      name: {...small, maxWidth: 60, color: theme.color_text_content},
    }),
    icon: {color: theme.color_text_placeholder},
  };
};
