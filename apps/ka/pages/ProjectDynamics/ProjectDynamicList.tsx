import {useRequest} from '@library/shared/data';
import {call, listOf} from '@library/shared/http';
import {LoadState} from '@library/shared/ui';
import {useState} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {colors, View} from 'vantel';
import {projectApi} from '../../projects/api';
import {groupBySpecialProject} from '../../projects/grouping';
import {IntroSheet} from '../../projects/intro/IntroSheet';
import type {CompanyGroups, CompanyProject} from '../../projects/record';
import {ProjectDynamicCard} from './ProjectDynamicCard';
import {SpecialProjectHead} from './SpecialProjectHead';

type Code = number | string;
type ProjectDynamicListProps = {
  /** The type of projects, 0 for all. */
  type: Code;
  companyId: Code | undefined;
};

type Dynamics = CompanyGroups & {projects: readonly CompanyProject[]};
const nothing: Dynamics = {projects: []};

async function loadDynamics(companyId: Code, type: Code): Promise<Dynamics> {
  const data = await call(projectApi.getProjectListByCompany, {companyId, ...(type !== 0 && {type: [type]})});
  const {projectInfo, groupName, relatedGroupId, relatedGroupName} = data ?? {};
  return {projects: listOf<CompanyProject>(projectInfo), groupName, relatedGroupId, relatedGroupName};
}

/** The company's projects of one type. Those of a special project stand below its name. */
export function ProjectDynamicList({type, companyId}: ProjectDynamicListProps) {
  const {data, state} = useRequest<Dynamics>({
    request: async () => (companyId ? loadDynamics(companyId, type) : nothing),
    defaultData: nothing,
    trigger: [companyId, type],
  });
  const {projects, ...groups} = data;
  const [isIntroOpen, setIntroOpen] = useState(false);
  const [introduced, setIntroduced] = useState<CompanyProject>();
  function introduce(project: CompanyProject) {
    setIntroduced(project);
    setIntroOpen(true);
  }
  return (
    <LoadState {...state} failedText="加载错误请重试" isEmpty={projects.length === 0} style={styles.fill}>
      <ScrollView style={styles.fill} contentContainerStyle={styles.groups}>
        {groupBySpecialProject(projects).map(group => {
          const [first] = group;
          return (
            first && (
              <View key={first.id} style={styles.group}>
                {!!first.specialId && (
                  <SpecialProjectHead project={first} onIntroduce={() => introduce(first)} />
                )}
                {group.map((project, at) => (
                  <ProjectDynamicCard
                    key={project.id}
                    {...groups}
                    project={project}
                    companyId={companyId}
                    style={(at > 0 || !!first.specialId) && styles.ruled}
                  />
                ))}
              </View>
            )
          );
        })}
      </ScrollView>
      <IntroSheet
        visible={isIntroOpen}
        title="项目组介绍"
        description={introduced?.specialProjectDescription}
        cardDescription={introduced?.specialProjectCardDescription}
        onClose={() => setIntroOpen(false)}
      />
    </LoadState>
  );
}

const styles = StyleSheet.create({
  fill: {flex: 1},
  groups: {gap: 10, padding: 12},
  group: {paddingHorizontal: 12, borderRadius: 8, backgroundColor: colors.white},
  ruled: {borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.grey_5},
});
