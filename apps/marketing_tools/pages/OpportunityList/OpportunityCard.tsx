import {useToday} from '@library/core/today';
import {usePageNavigation} from '@library/core/navigation';
import {timeLabel} from '@library/shared/dates';
import {memo} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Button, fonts, Icon, Text, type Theme, useTheme, View} from 'vantel';
import type {ToolkitOpportunity} from '../../customers/types';
import {store} from '../../store';
import {PrivateLibraryActions} from '../../store/privateLibrary';

const VISIT = {names: ['今天', '昨天'], thisYear: 'YYYY-MM-DD HH:mm'};

export type OpportunityCardProps = {
  data: ToolkitOpportunity;
  /** Must stay the same function: another one draws the card again. */
  onContact: (opportunity: ToolkitOpportunity) => void;
};

export const OpportunityCard = memo(function OpportunityCard({data, onContact}: OpportunityCardProps) {
  const looks = useTheme(cardLooks);
  // Draws the dates again after midnight, as the list draws a row anew only for another record.
  useToday();
  const {navigateNext} = usePageNavigation<'marketing_tools'>();
  const {opportunityId, companyName, industryName, latestTime, region} = data;
  const open = () =>
    navigateNext({
      routeName: 'OpportunityDetail',
      params: {
        opportunityId,
        updateOpportunity: clue =>
          store.dispatch(PrivateLibraryActions.updateOpportunity({opportunityId, clue})),
      },
    });
  return (
    <View style={looks.card}>
      <Pressable accessibilityRole="button" style={looks.texts} onPress={open}>
        <Text style={looks.name}>{companyName}</Text>
        {!!industryName && <Text style={looks.line}>{industryName}</Text>}
        {!!latestTime && <Text style={looks.line}>{`最近一次访问 ${timeLabel(latestTime, VISIT)}`}</Text>}
        {!!region && (
          <View style={looks.place}>
            <Icon name="location" size={12} color={looks.line.color} />
            <Text style={looks.line}>{region.replaceAll(' ', '-')}</Text>
          </View>
        )}
      </Pressable>
      <View style={looks.actions}>
        <Button size="sm" type="outline" title="联系客户" onPress={() => onContact(data)} />
        <Button
          size="sm"
          type="outline"
          title="添加跟进"
          onPress={() =>
            navigateNext({routeName: 'AddingRecord', params: {type: 'opportunity', clueId: opportunityId}})
          }
        />
      </View>
    </View>
  );
});

const cardLooks = (theme: Theme) => {
  const line = {...fonts.h6, color: theme.color_text_content};
  return {
    line,
    ...StyleSheet.create({
      card: {
        padding: theme.padding_lg,
        borderRadius: theme.border_radius_lg,
        backgroundColor: theme.color_bg_white,
      },
      texts: {gap: 4},
      name: {
        ...fonts.h3,
        fontWeight: theme.font_weight_semibold,
        color: theme.color_text_title,
      },
      place: {flexDirection: 'row', alignItems: 'center', gap: 4},
      actions: {flexDirection: 'row', justifyContent: 'flex-end', gap: 8, marginTop: 12},
    }),
  };
};
