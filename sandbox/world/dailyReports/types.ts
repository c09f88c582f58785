import type {Day} from '../dates';

/** One entry of a section: a line of text, or a card with the lines written under it in `data.content`. */
export type Entry = {card_type: string; data: Record<string, any>};

export type Section = {
  module_name: string;
  placeholder?: string;
  is_required?: boolean;
  /** 1: it holds problems only. */
  category?: number;
  cards: readonly Entry[];
};

/** As a save names them. */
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
  modules: readonly Section[];
  receivers: Receivers;
  /** Who has opened it. */
  readers: Set<number>;
  /** Everybody may read it, and no list holds it. */
  isExample?: true;
};

export type Comment = {
  id: number;
  reportId: number;
  creatorId: number;
  content: string;
  at: number;
  /** The comment that it answers; 0: none. */
  replyTo: number;
  /** Whoever is mentioned may read the report, as long as the comment is there. */
  mentions: readonly number[];
  isDeleted?: true;
};

export type Like = {id: number; reportId: number; creatorId: number; at: number};
export type Draft = {modules: readonly Section[]; savedAt: number};

/** All that is kept of daily reports. */
export type ReportBook = {
  reports: DailyReport[];
  comments: Comment[];
  likes: Like[];
  /** By person and day. */
  drafts: Map<string, Draft>;
  nextId: () => number;
};
