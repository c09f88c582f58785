import type {DailyReportModule} from '../../../apps/ka/daily/model/types';
import type {Day} from '../dates';

/** The receivers of a report, in the fields of a save. */
export type Receivers = {
  sendInEmployeeIds: readonly number[];
  sameDeptEmployeeIds: readonly number[];
  sameLevelLeader: readonly number[];
  collaborativeTeam: readonly {deptId: number; employeeIds: readonly number[]}[];
  copyInEmployeeIds: readonly number[];
};

export type DailyReport = {
  id: number;
  creatorId: number;
  day: Day;
  savedAt: number;
  modules: readonly DailyReportModule[];
  receivers: Receivers;
  /** The ids of the people who have opened it. */
  readers: Set<number>;
  /** Marks the example, which everybody may read and no list contains. */
  isExample?: true;
};

export type Comment = {
  id: number;
  reportId: number;
  creatorId: number;
  content: string;
  at: number;
  /** The id of the comment that it answers; 0 for none. */
  replyTo: number;
  /** The ids of the people who are mentioned. They may read the report as long as the comment exists. */
  mentions: readonly number[];
  isDeleted?: true;
};

export type Like = {id: number; reportId: number; creatorId: number; at: number};
export type Draft = {modules: readonly DailyReportModule[]; savedAt: number};

export type ReportBook = {
  reports: DailyReport[];
  /** The ids of reports that their writers have removed. */
  removed: Set<number>;
  comments: Comment[];
  likes: Like[];
  /** The drafts, by person and day. */
  drafts: Map<string, Draft>;
  nextId: () => number;
};
