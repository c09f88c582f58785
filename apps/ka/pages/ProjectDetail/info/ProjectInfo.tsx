import {InfoRows} from '@library/shared/ui';
import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import {usePlanningContext} from '../../../app/PlanningContext';
import {CollapseCard} from '../../../projects/CollapseCard';
import {periodText} from '../../../projects/ProjectCard';
import type {ProjectDetailInfo} from '../../../projects/record';
import {TagList} from '../../../projects/TagList';
import {projectTags} from '../../../projects/tags';
import {ActivityIntroDrawer} from './ActivityIntroDrawer';
import {MultipleEmployee} from './Employees';
import {getIndustryLabel, useIndustryData} from './industries';

/** The project's name, period, contacts and industries. */
export function ProjectInfo({detailInfo}: {detailInfo: ProjectDetailInfo}) {
  const looks = useTheme(infoLooks);
  const {planningEnums} = usePlanningContext();
  const [isIntroOpen, setIntroOpen] = useState(false);
  const {id, name, caseId, ownerList, industryCodes} = detailInfo;
  const {industryCodeMap} = useIndustryData(!!industryCodes?.length);
  const rows = [
    // The header has room for the beginning only.
    {label: '项目名称', value: name},
    {label: '项目周期', value: periodText(detailInfo)},
    ...(ownerList?.length
      ? [{label: '项目负责人', value: <MultipleEmployee employees={ownerList} drawerTitle="项目负责人" />}]
      : []),
    ...(industryCodes?.length
      ? [{label: '行业', value: getIndustryLabel(industryCodeMap, industryCodes, true)}]
      : []),
  ];
  return (
    <CollapseCard title="项目信息" style={looks.card}>
      <View style={looks.body}>
        <TagList tags={projectTags(detailInfo, planningEnums)} />
        <InfoRows rows={rows} labelWidth={80} />
        {caseId && (
          <>
            <Pressable accessibilityRole="button" style={looks.link} onPress={() => setIntroOpen(true)}>
              <Text style={looks.linkText}>活动介绍</Text>
              <Icon name="right" size={12} color={looks.linkText.color} />
            </Pressable>
            <ActivityIntroDrawer
              visible={isIntroOpen}
              caseId={caseId}
              projectId={id}
              onClose={() => setIntroOpen(false)}
            />
          </>
        )}
      </View>
    </CollapseCard>
  );
}

const infoLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {margin: theme.padding_md, marginBottom: 10},
    body: {gap: 8},
    link: {flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 2},
    linkText: {
      color: theme.color_brand_primary,
      fontSize: theme.font_size_subContent,
      lineHeight: theme.line_height_subContent,
    },
  });
