import {withoutRepeats} from '@library/shared/data';
import type {DailyReportReceivers, ReceiverDepartment, ReceiverEmployee} from '../model/types';

export type UserType = {isFrontLine: boolean; isFrontLineLeader: boolean};

/** Salespeople and their leaders write to other teams; all but salespeople write to the leaders of their level. */
export const hasTeams = ({isFrontLine, isFrontLineLeader}: UserType) => isFrontLine || isFrontLineLeader;
export const hasLeaders = ({isFrontLine}: UserType) => !isFrontLine;

export const MOST_RECEIVERS = 100;

type People = readonly ReceiverEmployee[];
type Teams = readonly ReceiverDepartment[];
type PeopleList = 'sameDeptEmployee' | 'sameLevelLeader';

export const employeeKey = ({employeeId}: Pick<ReceiverEmployee, 'employeeId'>) => String(employeeId);
export const departmentKey = ({deptId}: Pick<ReceiverDepartment, 'deptId'>) => String(deptId);

const without = <Item>(items: readonly Item[], item: Item, keyOf: (item: Item) => string) =>
  items.filter(one => keyOf(one) !== keyOf(item));
const membersOf = (teams: Teams): People => teams.flatMap(({employeeInfos}) => employeeInfos ?? []);

/** All receivers of the report, each once. Receivers by rule can't be removed. */
export const combineReceiver = (receivers: DailyReportReceivers, user: UserType): People =>
  withoutRepeats(
    [
      ...receivers.sendInEmployee.map(person => ({...person, disabled: true})),
      ...receivers.copyInEmployee,
      ...receivers.sameDeptEmployee,
      ...(hasLeaders(user) ? receivers.sameLevelLeader : []),
      ...(hasTeams(user) ? membersOf(receivers.collaborativeTeam) : []),
    ],
    employeeKey,
  );

/** Removes repeated people, teams without people, and from `copyInEmployee` everybody who is in another list. */
export function tidy(receivers: DailyReportReceivers, user: UserType): DailyReportReceivers {
  const listed = new Set(combineReceiver({...receivers, copyInEmployee: []}, user).map(employeeKey));
  return {
    sendInEmployee: withoutRepeats(receivers.sendInEmployee, employeeKey),
    sameDeptEmployee: withoutRepeats(receivers.sameDeptEmployee, employeeKey),
    sameLevelLeader: withoutRepeats(receivers.sameLevelLeader, employeeKey),
    copyInEmployee: withoutRepeats(receivers.copyInEmployee, employeeKey).filter(
      person => !listed.has(employeeKey(person)),
    ),
    collaborativeTeam: withoutRepeats(
      receivers.collaborativeTeam.filter(({employeeInfos}) => !!employeeInfos?.length),
      departmentKey,
    ),
  };
}

export const withPerson =
  (list: PeopleList, person: ReceiverEmployee, isChosen: boolean) =>
  (receivers: DailyReportReceivers): DailyReportReceivers => {
    const others = without(receivers[list], person, employeeKey);
    return {...receivers, [list]: isChosen ? [...others, person] : others};
  };

/** Adds or removes a team with all its members. */
export const withTeam =
  (team: ReceiverDepartment, isChosen: boolean) =>
  (receivers: DailyReportReceivers): DailyReportReceivers => {
    const others = without(receivers.collaborativeTeam, team, departmentKey);
    return {...receivers, collaborativeTeam: isChosen ? [...others, team] : others};
  };

/** The people and teams that can be chosen in each list. */
export type Candidates = {readonly team: People; readonly teams: Teams; readonly leaders: People};

/** Adds a person found by name to the list that he belongs to. */
export const withFound =
  (found: ReceiverEmployee, {team, teams, leaders}: Candidates) =>
  (receivers: DailyReportReceivers): DailyReportReceivers => {
    const isFound = (person: ReceiverEmployee) => employeeKey(person) === employeeKey(found);
    const colleague = team.find(isFound);
    if (colleague) return withPerson('sameDeptEmployee', colleague, true)(receivers);

    const partners = teams.find(({employeeInfos}) => employeeInfos?.some(isFound));
    if (partners) {
      const chosen = receivers.collaborativeTeam.find(one => departmentKey(one) === departmentKey(partners));
      const employeeInfos = [
        ...without(chosen?.employeeInfos ?? [], found, employeeKey),
        ...(partners.employeeInfos ?? []).filter(isFound),
      ];
      return withTeam({...partners, employeeInfos}, true)(receivers);
    }
    const leader = leaders.find(isFound);
    if (leader) return withPerson('sameLevelLeader', leader, true)(receivers);
    return {...receivers, copyInEmployee: [...receivers.copyInEmployee, found]};
  };

/** Removes a person from all lists but that of the rules. */
export const withoutPerson =
  (person: ReceiverEmployee) =>
  (receivers: DailyReportReceivers): DailyReportReceivers => {
    const rest = (people: People = []) => without(people, person, employeeKey);
    return {
      ...receivers,
      copyInEmployee: rest(receivers.copyInEmployee),
      sameDeptEmployee: rest(receivers.sameDeptEmployee),
      sameLevelLeader: rest(receivers.sameLevelLeader),
      collaborativeTeam: receivers.collaborativeTeam.map(team => ({
        ...team,
        employeeInfos: rest(team.employeeInfos),
      })),
    };
  };
