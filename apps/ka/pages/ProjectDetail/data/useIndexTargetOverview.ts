import {useToday} from '@library/core/today';
import {useRequest} from '@library/shared/data';
import {call, listOf} from '@library/shared/http';
import {indexApi} from '../../../projects/api';
import {PROJECT_CATEGORY} from '../../../projects/constants';
import type {ProjectCustomerFilter} from '../../../projects/model/customerFilter';
import type {ProjectDetailInfo, ProjectTargetTracking} from '../../../projects/record';

const noTargets: readonly ProjectTargetTracking[] = [];

/** A salon's target customers, on whom its figures are based. */
export const audienceOf = ({category, customerType, customerLevel, industryTagList}: ProjectDetailInfo) =>
  category === PROJECT_CATEGORY.CULTIVATE ? {customerType, customerLevel, industryTagList} : {};

/** How far a salon has reached its targets. */
export function useIndexTargetOverview(searchFilter: ProjectCustomerFilter, detailInfo: ProjectDetailInfo) {
  const request = {...audienceOf(detailInfo), ...searchFilter};
  const {data, error, reload} = useRequest<readonly ProjectTargetTracking[]>({
    request: async () => listOf(await call(indexApi.getIndexTargetOverview, request)),
    defaultData: noTargets,
    trigger: [request, useToday()],
    skip: !searchFilter.departmentId || detailInfo.category !== PROJECT_CATEGORY.CULTIVATE,
  });
  return {dataIndexTarget: data, onTargetRetry: error === undefined ? undefined : () => void reload()};
}
