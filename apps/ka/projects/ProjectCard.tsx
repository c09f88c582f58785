import {usePageNavigation} from '@library/core/navigation';
import {writeDate} from '@library/shared/dates';
import {Highlight} from '@library/shared/ui';
import {useMemo} from 'react';
import {Pressable, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {fonts, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {usePlanningContext} from '../app/PlanningContext';
import {projectEvents} from './events';
import type {ProjectRecord} from './record';
import {TagList} from './TagList';
import {projectTags} from './tags';

export type ProjectCardProps = {
  data: ProjectRecord;
  showCategoryLabel?: boolean;
  showSpecialName?: boolean;
  /** Whether a tap opens the project's page. */
  canJump?: boolean;
  /** Called first, at every tap. */
  onPress?: () => void;
  highlightText?: string;
  wrapperStyle?: StyleProp<ViewStyle>;
};

/** "2024-05-01 ~ 2024-05-31"; nothing unless both days are known. */
export const periodText = ({startDate, endDate}: Pick<ProjectRecord, 'startDate' | 'endDate'>): string =>
  startDate && endDate ? `${writeDate(startDate)} ~ ${writeDate(endDate)}` : '';

/** A project or an activity in a list. */
export function ProjectCard({
  data,
  showCategoryLabel = true,
  showSpecialName = true,
  canJump = true,
  onPress,
  highlightText = '',
  wrapperStyle,
}: ProjectCardProps) {
  const looks = useTheme(cardLooks);
  const {navigateNext} = usePageNavigation<'ka'>();
  const {planningEnums} = usePlanningContext();
  const tags = useMemo(
    () => projectTags(data, planningEnums, {showCategoryLabel, showSpecialName}),
    [data, planningEnums, showCategoryLabel, showSpecialName],
  );
  const {id, name} = data;
  const period = periodText(data);

  function press() {
    onPress?.();
    if (!canJump) return;
    navigateNext({routeName: 'ProjectDetail', params: {from: 'projectList', projectId: id, name}});
    projectEvents.collect2ProjectDetail(id);
  }

  return (
    <Pressable accessibilityRole="button" style={[looks.card, wrapperStyle]} onPress={press}>
      <View style={looks.head}>
        <Highlight text={name} word={highlightText.trim()} anyCase style={looks.name} />
        {canJump && <Icon name="right" size={14} color={looks.period.color} />}
      </View>
      <TagList tags={tags} />
      {period !== '' && <Text style={looks.period}>{period}</Text>}
    </Pressable>
  );
}

const cardLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {gap: 8, padding: 12, borderRadius: 8, backgroundColor: theme.color_bg_white},
    head: {flexDirection: 'row', alignItems: 'center', gap: 8},
    name: {flex: 1, color: theme.color_text_base, fontSize: 15, lineHeight: 22, fontWeight: '500'},
    period: {color: theme.color_text_placeholder, ...fonts.h7},
  });
