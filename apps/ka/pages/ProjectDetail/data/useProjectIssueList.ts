import {useRequest} from '@library/shared/data';
import {call, listOf, tellFailure} from '@library/shared/http';
import {useMemo} from 'react';
import {projectApi} from '../../../projects/api';
import {ISSUE_CHANNEL, ISSUE_STATUS} from '../../../projects/constants';
import type {ProjectIssue} from '../../../projects/record';

const {ENROLL, SHARE, INCENTIVE_SHARE, FORM, STIMULATE, INCENTIVE, RSS_EXCHANGE} = ISSUE_CHANNEL;
const shares: readonly number[] = [SHARE, INCENTIVE_SHARE];
const forms: readonly number[] = [FORM, STIMULATE, INCENTIVE, RSS_EXCHANGE];

const noIssues: readonly ProjectIssue[] = [];

/** The tasks that a project gives to the salespeople. */
export function useProjectIssueList(projectId: number) {
  const {
    data: issueList,
    isLoading,
    error,
    reload,
  } = useRequest<readonly ProjectIssue[]>({
    request: async () => listOf<ProjectIssue>(await call(projectApi.getIssueList, {projectId})),
    defaultData: noIssues,
    trigger: [projectId],
    onError: tellFailure,
  });
  return useMemo(() => {
    const runningIn = (channels: readonly number[]) =>
      issueList.filter(({channel, status}) => status === ISSUE_STATUS.DOING && channels.includes(channel));
    return {
      issueList,
      // The task may have ended: the page still shows it.
      enrollIssue: issueList.find(({channel}) => channel === ENROLL),
      doingShareIssue: runningIn(shares),
      doingFormIssue: runningIn(forms),
      isLoading,
      hasFailed: error !== undefined,
      reload: () => reload(),
    };
  }, [issueList, isLoading, error, reload]);
}
