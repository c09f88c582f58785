import {usePageNavigation} from '@library/core/navigation';
import {writeDate} from '@library/shared/dates';
import {Pressable, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors, fonts, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {isoDay} from 'vantel/inner';
import {usePlanningContext} from '../../../app/PlanningContext';
import {DEFAULT_TEXT} from '../../../projects/constants';
import {projectListEvents} from '../../../projects/events';
import {periodText} from '../../../projects/ProjectCard';
import type {ProjectRecord, Stage, VenueStage} from '../../../projects/record';
import {TagList} from '../../../projects/TagList';
import {projectTags} from '../../../projects/tags';

type StageCardProps = {
  stage: Stage;
  groups: readonly (readonly ProjectRecord[])[];
  venue: VenueStage['code'];
  venueName: string;
  style?: StyleProp<ViewStyle>;
};

const FROM = 'SpecialProjectList';

function stateOf({startDate, endDate}: Pick<ProjectRecord, 'startDate' | 'endDate'>) {
  const today = isoDay(new Date());
  if (endDate && writeDate(endDate) < today) return 'ended';
  return startDate && writeDate(startDate) > today ? 'coming' : 'running';
}
const edges = {running: colors.primary_6, ended: '#C6C4D6', coming: '#FB852F'};

/** The activities of a venue's stage. */
export function StageCard({stage, groups, venue, venueName, style}: StageCardProps) {
  const looks = useTheme(stageLooks);
  const {navigateNext} = usePageNavigation<'ka'>();
  const {planningEnums} = usePlanningContext();

  function openSpecialProject(specialId: number) {
    projectListEvents.collect2SpecialProjectDetailVenue(specialId, venue, venueName);
    navigateNext({routeName: 'SpecialProjectDetail', params: {specialId, from: FROM}});
  }
  function openProject({id, name}: ProjectRecord) {
    projectListEvents.collect2ProjectDetail(id);
    navigateNext({routeName: 'ProjectDetail', params: {projectId: id, name, from: FROM}});
  }

  return (
    <View style={[looks.card, {borderLeftColor: edges[stateOf(stage)]}, style]}>
      <View style={looks.line}>
        <Text style={looks.days}>
          {`${writeDate(stage.startDate, 'MM-DD')} ~ ${writeDate(stage.endDate, 'MM-DD')}`}
        </Text>
        <Text style={looks.faint}>{venueName}</Text>
      </View>
      {groups.length === 0 && (
        <View style={looks.empty}>
          <Text style={looks.faint}>暂无活动</Text>
        </View>
      )}
      {groups.map(group => {
        const [first] = group;
        const {specialId, specialName} = first ?? {};
        const hasEnded = group.every(activity => stateOf(activity) === 'ended');
        return (
          <View key={first?.id} style={looks.group}>
            {!!specialId && (
              <Pressable
                accessibilityRole="button"
                style={looks.line}
                onPress={() => openSpecialProject(specialId)}
              >
                <Text style={[looks.groupName, hasEnded && looks.faint]}>{specialName || DEFAULT_TEXT}</Text>
                <Icon name="right" size={12} color={looks.faint.color} />
              </Pressable>
            )}
            {group.map(activity => (
              <Pressable
                key={activity.id}
                accessibilityRole="button"
                style={looks.activity}
                onPress={() => openProject(activity)}
              >
                <Text style={looks.name}>{activity.name}</Text>
                <TagList tags={projectTags(activity, planningEnums, {showSpecialName: false})} />
                <Text style={looks.faint}>{periodText(activity)}</Text>
              </Pressable>
            ))}
          </View>
        );
      })}
    </View>
  );
}

const stageLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {gap: 10, padding: 12, borderLeftWidth: 4, backgroundColor: theme.color_bg_white},
    line: {flexDirection: 'row', alignItems: 'center', gap: 8},
    days: {color: theme.color_text_base, fontSize: 15, lineHeight: 22, fontWeight: '500'},
    faint: {color: theme.color_text_placeholder, ...fonts.h7},
    empty: {alignItems: 'center', justifyContent: 'center', height: 84},
    group: {gap: 10, padding: 10, borderRadius: 8, backgroundColor: theme.color_bg_base},
    groupName: {flexShrink: 1, color: theme.color_text_base, ...fonts.h5, fontWeight: '500'},
    activity: {gap: 6, padding: 10, borderRadius: 8, backgroundColor: theme.color_bg_white},
    name: {color: theme.color_text_base, ...fonts.h5},
  });
