import type {PageParams} from '@library/core/navigation';
import {callForBody, listOf} from '@library/shared/http';
import {COMMON_SEARCH_KEY} from '../../app/SearchContext';
import {projectApi} from '../../projects/api';
import {ProjectCard} from '../../projects/ProjectCard';
import type {ProjectRecord} from '../../projects/record';

/** The search page, set up for the projects of a category. */
export const projectSearch = (category: number): PageParams<'ka', 'CommonSearch'> => ({
  searchKey: COMMON_SEARCH_KEY.SPECIAL_PROJECT,
  searchNoticeText: '请输入项目名称',
  searchRequest: fields => callForBody(projectApi.getProjectList, fields),
  onBeforeRequest: ({page, limit, keyword}) => ({
    pageNumber: page,
    pageSize: limit,
    filter: {name: keyword.trim(), category},
  }),
  onRequestSuccess: answer => ({
    items: listOf<ProjectRecord>(answer?.data?.items),
    total: answer?.data?.total ?? 0,
  }),
  refreshListProps: {
    renderItem: (project: ProjectRecord) => <ProjectCard data={project} />,
    keyExtractor: ({id}: ProjectRecord) => String(id),
  },
});
