/*
 * Moves receivers between the lists a page works with and the ids that are saved. `readReceivers`
 * fills in all five lists and the people of each team, while `convertDailyReportReceiver` reduces
 * people to ids and empties the groups that the user's role doesn't have. The "other" receivers
 * are a special case on saving: an empty `copyInEmployee` still gives an empty
 * `copyInEmployeeIds`, but a missing or null one leaves the field out.
 */
import {listOf} from '@library/shared/http';
import type {
  DailyReportReceivers,
  ReceiverDepartment,
  ReceiverEmployee,
  ReceiverLists,
  SavedReceivers,
} from './types';

/**
 * One shared object: spread it into a new one to fill a list, since a change made in place would
 * reach each user of it.
 */
export const noReceivers: DailyReportReceivers = {
  sendInEmployee: [],
  sameDeptEmployee: [],
  collaborativeTeam: [],
  sameLevelLeader: [],
  copyInEmployee: [],
};

/** All five lists, whichever the back end has sent. */
export const readReceivers = (lists: ReceiverLists): DailyReportReceivers => ({
  sendInEmployee: listOf(lists.sendInEmployee),
  sameDeptEmployee: listOf(lists.sameDeptEmployee),
  collaborativeTeam: listOf<ReceiverDepartment>(lists.collaborativeTeam).map(team => ({
    ...team,
    employeeInfos: listOf(team.employeeInfos),
  })),
  sameLevelLeader: listOf(lists.sameLevelLeader),
  copyInEmployee: listOf(lists.copyInEmployee),
});

const idsOf = (people: unknown) => listOf<ReceiverEmployee>(people).map(({employeeId}) => employeeId);

/**
 * The receivers to save: only salespeople and their leaders have other teams, and salespeople no leaders of their
 * level.
 */
export const convertDailyReportReceiver = (
  receivers: ReceiverLists,
  {isFrontLine, isFrontLineLeader}: {isFrontLine: boolean; isFrontLineLeader: boolean},
): SavedReceivers => ({
  sameDeptEmployeeIds: idsOf(receivers.sameDeptEmployee),
  sameLevelLeader: isFrontLine ? [] : idsOf(receivers.sameLevelLeader),
  sendInEmployeeIds: idsOf(receivers.sendInEmployee),
  collaborativeTeam:
    isFrontLine || isFrontLineLeader
      ? listOf<ReceiverDepartment>(receivers.collaborativeTeam).map(({deptId, employeeInfos}) => ({
          deptId,
          employeeIds: idsOf(employeeInfos),
        }))
      : [],
  ...(receivers.copyInEmployee && {copyInEmployeeIds: idsOf(receivers.copyInEmployee)}),
});
