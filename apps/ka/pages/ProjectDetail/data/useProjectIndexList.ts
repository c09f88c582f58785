import {useRequest} from '@library/shared/data';
import {failureText, listOf} from '@library/shared/http';
import {useMemo} from 'react';
import {Toast} from 'vantel';
import {usePlanningContext} from '../../../app/PlanningContext';
import {indexApi} from '../../../api/general';
import {joinIndexes, type ProjectIndex} from '../../../projects/model/indexes';

const noIndexes: readonly ProjectIndex[] = [];

/** The figures by which a project is measured. */
export function useProjectIndexList(projectId: number) {
  const {indexConfig} = usePlanningContext();
  const {data, loading, error, reload} = useRequest<readonly ProjectIndex[]>({
    request: async () => listOf<ProjectIndex>((await indexApi.getIndexBaseProject({projectId})).data),
    defaultData: noIndexes,
    trigger: [projectId],
    onError: failure => void Toast.error(failureText(failure)),
  });
  return {
    indexList: useMemo(() => joinIndexes(data, indexConfig), [data, indexConfig]),
    indexLoading: loading,
    hasFailed: error !== undefined,
    reload: () => void reload(),
  };
}
