import type {DailyReportReceivers} from '../model/types';
import {hasLeaders, hasTeams, type UserType} from './selection';

/** The tabs of the page on which receivers are chosen. Links name them by their numbers. */
export const ReceiverTypeEnum = {ALL: 1, MY_TEAM: 2, COOPERATE_TEAM: 3, TEAM_LEADER: 4} as const;
export type ReceiverType = (typeof ReceiverTypeEnum)[keyof typeof ReceiverTypeEnum];

const {ALL, MY_TEAM, COOPERATE_TEAM, TEAM_LEADER} = ReceiverTypeEnum;

type Group = {
  readonly key: ReceiverType;
  readonly title: string;
  readonly isFor?: (user: UserType) => boolean;
};

/** On the report's page, in this order. */
export const receiverRows: readonly (Group & {
  readonly list: keyof DailyReportReceivers;
  /** Filled by rule: the user can't change it. */
  readonly isFixed?: boolean;
})[] = [
  {title: '汇报人', key: ALL, list: 'sendInEmployee', isFixed: true},
  {title: '本团队成员', key: MY_TEAM, list: 'sameDeptEmployee'},
  {title: '协同团队成员', key: COOPERATE_TEAM, list: 'collaborativeTeam', isFor: hasTeams},
  {title: '同级团队负责人', key: TEAM_LEADER, list: 'sameLevelLeader', isFor: hasLeaders},
  {title: '其他', key: ALL, list: 'copyInEmployee'},
];

export const receiverTabs: readonly Group[] = [
  {title: '全部', key: ALL},
  {title: '我的团队', key: MY_TEAM},
  {title: '协同团队', key: COOPERATE_TEAM, isFor: hasTeams},
  {title: '同级团队负责人', key: TEAM_LEADER, isFor: hasLeaders},
];

export const groupsFor = <Row extends Group>(rows: readonly Row[], user: UserType): readonly Row[] =>
  rows.filter(({isFor}) => isFor?.(user) ?? true);
