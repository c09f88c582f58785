import {useRequest} from '@library/shared/data';
import {BackendFailure, call, listOf, tellFailure} from '@library/shared/http';
import {indexApi, projectApi} from '../../../projects/api';
import {PROJECT_CATEGORY} from '../../../projects/constants';
import {projectDetailEvents, projectEvents} from '../../../projects/events';
import type {TargetPeriod} from '../../../projects/model/customerFilter';
import type {ProjectDetailInfo} from '../../../projects/record';

export type LoadedProject = {
  detailInfo: ProjectDetailInfo;
  /** Only salons have targets. */
  indexTargetList?: readonly TargetPeriod[];
};

async function loadProject(projectId: number, from: string): Promise<LoadedProject> {
  const detailInfo = await call(projectApi.getProjectDetail, {projectId});
  if (!detailInfo?.id) throw new BackendFailure('refused', '');
  const {id, category, specialId, activityProjectInfoVo} = detailInfo;
  if (category === PROJECT_CATEGORY.INCENTIVE) {
    projectDetailEvents.collectActivityPv({
      from,
      projectId: String(projectId),
      activityId: activityProjectInfoVo?.activityId,
    });
  }
  const isSalon = category === PROJECT_CATEGORY.CULTIVATE;
  const targets = isSalon && listOf<TargetPeriod>(await call(indexApi.getProjectIndexTarget, {projectId}));
  if (specialId) {
    projectEvents.collectSpecialProjectUsage({specialId, projectId: id, from, currPage: 'ProjectDetail'});
  }
  return {detailInfo, ...(targets && {indexTargetList: targets})};
}

export const useProject = (projectId: number, from: string) =>
  useRequest<LoadedProject>({
    request: () => loadProject(projectId, from),
    trigger: [projectId],
    onError: tellFailure,
  });
