import {usePagedRows} from '@library/shared/data';
import {failureText} from '@library/shared/http';
import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {LoadingStatus, Placeholder, RefreshList, Toast, View} from 'vantel';
import {projectApi} from '../api/projects';
import {ProjectCard} from './ProjectCard';
import type {ProjectListFilter, ProjectRecord} from './record';

type ProjectListProps = {
  filter?: ProjectListFilter;
  showCategoryLabel?: boolean;
  showSpecialName?: boolean;
  /** Above the first row. */
  renderRefreshHeader?: () => ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
};

const emptyText = ({markFlag, participationFlag}: ProjectListFilter) => {
  if (markFlag) return '还没有收藏关注的项目，快去探索关注吧~';
  return participationFlag ? '你的客户暂未参与任何项目' : '暂无数据';
};

const Gap = () => <View style={styles.gap} />;

const noFilter: ProjectListFilter = {};

/** The projects that a filter finds, page by page. */
export function ProjectList({
  filter = noFilter,
  showCategoryLabel,
  showSpecialName,
  renderRefreshHeader,
  containerStyle,
}: ProjectListProps) {
  const {paging, retry} = usePagedRows<ProjectRecord>({
    trigger: [filter],
    async request({page, limit}) {
      const {data} = await projectApi.getProjectList({pageNumber: page, pageSize: limit, filter});
      return {data: data?.items ?? [], total: data?.total ?? 0};
    },
    onError: error => void Toast.error(failureText(error)),
  });

  return (
    <RefreshList
      paging={paging}
      keyExtractor={({id}) => String(id)}
      renderItem={project => (
        <ProjectCard data={project} showCategoryLabel={showCategoryLabel} showSpecialName={showSpecialName} />
      )}
      renderItemSeparator={Gap}
      renderHeader={renderRefreshHeader}
      renderPlaceholder={status => {
        if (status === LoadingStatus.AllLoaded) return <Placeholder title={emptyText(filter)} />;
        if (status !== LoadingStatus.LoadedFailure) return undefined;
        return <Placeholder title={emptyText(filter)} buttonText="重新加载" onPress={retry} />;
      }}
      containerStyle={containerStyle}
      contentStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({gap: {height: 10}, content: {paddingHorizontal: 12, paddingBottom: 12}});
