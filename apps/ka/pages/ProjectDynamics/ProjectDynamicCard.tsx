import {usePageNavigation} from '@library/core/navigation';
import {useToday} from '@library/core/today';
import {useRequest} from '@library/shared/data';
import {call, listOf} from '@library/shared/http';
import {Collapse, LoadState} from '@library/shared/ui';
import {Fragment, useState} from 'react';
import {Pressable, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {fonts, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {projectApi} from '../../projects/api';
import {PROJECT_CATEGORY} from '../../projects/constants';
import type {CompanyGroups, CompanyProject} from '../../projects/record';
import {companyFilter, factsOf} from './dynamics';
import {type IndexValue, IndexValues} from './IndexValues';

type ProjectDynamicCardProps = CompanyGroups & {
  project: CompanyProject;
  companyId: number | string | undefined;
  style?: StyleProp<ViewStyle>;
};

/** A project; unfolded, it shows the company's figures. */
export function ProjectDynamicCard({project, companyId, style, ...groups}: ProjectDynamicCardProps) {
  const looks = useTheme(cardLooks);
  const {navigateNext} = usePageNavigation<'ka'>();
  const [isOpen, setOpen] = useState(false);
  const [wasOpened, setOpened] = useState(false);
  const {data, state} = useRequest<readonly IndexValue[]>({
    async request() {
      if (!companyId) return [];
      const filter = companyFilter(project, companyId, groups);
      const found = await call(projectApi.getCustomerListBaseProject, {pageNumber: 1, pageSize: 1, filter});
      return listOf<IndexValue>(found?.items?.[0]?.indexItemList);
    },
    defaultData: [],
    trigger: [project.id, companyId, useToday()],
    skip: !wasOpened,
  });

  const {id, name, category, cityName} = project;
  const openProject = () =>
    navigateNext({
      routeName: 'ProjectDetail',
      key: `${Date.now()}`,
      params: {from: 'projectDynamicList', projectId: id, name},
    });
  return (
    <View style={[looks.card, style]}>
      <View style={looks.line}>
        <Pressable accessibilityRole="button" style={looks.title} onPress={openProject}>
          <View style={looks.dot} />
          <Text style={looks.name} numberOfLines={1}>
            {name}
          </Text>
        </Pressable>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={isOpen ? '收起' : '展开'}
          aria-expanded={isOpen}
          hitSlop={12}
          onPress={() => {
            setOpen(!isOpen);
            setOpened(true);
          }}
        >
          <Icon name={isOpen ? 'up' : 'down'} size={14} color={looks.fact.color} />
        </Pressable>
      </View>
      <View style={looks.facts}>
        {category === PROJECT_CATEGORY.CULTIVATE && !!cityName && (
          <>
            <Icon name="location" size={12} color={looks.fact.color} />
            <Text style={looks.fact}>{cityName}</Text>
            <View style={looks.divider} />
          </>
        )}
        {factsOf(project, groups).map((fact, at) => (
          <Fragment key={fact}>
            {at > 0 && <View style={looks.divider} />}
            <Text style={looks.fact}>{fact}</Text>
          </Fragment>
        ))}
      </View>
      <Collapse isOpen={isOpen} duration={200}>
        <LoadState
          {...state}
          isSmall
          failedText="指标加载失败, "
          retryText="请点击重试"
          isEmpty={data.length === 0}
          emptyText="暂无指标信息"
        >
          <IndexValues values={data} />
        </LoadState>
      </Collapse>
    </View>
  );
}

const cardLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {gap: 6, paddingVertical: 12},
    line: {flexDirection: 'row', alignItems: 'center', gap: 12},
    title: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: 6},
    dot: {width: 6, height: 6, borderRadius: 3, backgroundColor: theme.color_brand_primary},
    name: {flexShrink: 1, color: theme.color_text_base, ...fonts.h5},
    facts: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 4},
    fact: {flexShrink: 1, color: theme.color_text_placeholder, ...fonts.h7},
    divider: {width: 1, height: 10, marginHorizontal: 4, backgroundColor: theme.color_divider_line},
  });
