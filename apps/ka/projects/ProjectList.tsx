import {call} from '@library/shared/http';
import type {ReactNode} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import {projectApi} from './api';
import {CardList} from './CardList';
import {useFollowChanges} from './changes';
import {ProjectCard} from './ProjectCard';
import type {ProjectListFilter} from './record';

type ProjectListProps = {
  filter?: ProjectListFilter;
  showCategoryLabel?: boolean;
  showSpecialName?: boolean;
  /** Stands above the first row. */
  renderRefreshHeader?: (() => ReactNode) | undefined;
  containerStyle?: StyleProp<ViewStyle>;
};

const emptyText = ({markFlag, participationFlag}: ProjectListFilter) => {
  if (markFlag) return '还没有收藏关注的项目，快去探索关注吧~';
  return participationFlag ? '你的客户暂未参与任何项目' : '暂无数据';
};

const noFilter: ProjectListFilter = {};

/** The projects that a filter finds. */
export const ProjectList = ({
  filter = noFilter,
  showCategoryLabel,
  showSpecialName,
  ...list
}: ProjectListProps) => (
  <CardList
    {...list}
    request={page => call(projectApi.getProjectList, page)}
    filter={filter}
    refresh={useFollowChanges()}
    keyOf={({id}) => String(id)}
    renderCard={project => (
      <ProjectCard data={project} showCategoryLabel={showCategoryLabel} showSpecialName={showSpecialName} />
    )}
    emptyText={emptyText(filter)}
  />
);
