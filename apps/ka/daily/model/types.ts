import type {Id} from '@library/core/id';
import type {CardPeriodParams} from '../cards/period';

/** A piece of a line. To-dos may have their tick here. */
export type LineText = {
  readonly text: string;
  readonly type?: 'bold' | (string & {});
  readonly isDone?: boolean;
};

/** A line of text: `isDone` only on to-dos. */
export type TextLine = {
  readonly card_type: string;
  readonly data: {readonly content?: readonly LineText[]; readonly isDone?: boolean};
};

/** A card's data; `content` has the lines that are written under it. */
export type CardData = {readonly content?: readonly TextLine[]; readonly [field: string]: any};

/** A line of text or a card. `card_type` tells them apart: see `DAILY_REPORT_CARD_TYPE`. */
export type DailyReportCardItem = {
  readonly card_type: string;
  readonly data: {readonly [field: string]: any};
  /** Saved with a warning: the figures that it belongs to. */
  readonly relatedSystemInfo?: {readonly businessKey?: unknown; readonly businessType?: unknown};
};

export type DailyReportModule = {
  readonly module_name: string;
  /** The hint in an empty section. */
  readonly placeholder?: string;
  readonly cards: readonly DailyReportCardItem[];
  /** A report can't be submitted while this section is empty. */
  readonly is_required?: boolean;
  /** 1: the section holds problems only. */
  readonly category?: number;
  /** Older reports and drafts have this in place of a name and a category. */
  readonly module_type?: number;
};

export type ReceiverEmployee = {
  readonly employeeId: Id;
  readonly employeeName: string;
  readonly departmentName?: string;
  /** A receiver by rule, who can't be removed. */
  readonly disabled?: boolean;
};
export type ReceiverDepartment = {
  readonly deptId: Id;
  readonly deptName: string;
  readonly employeeInfos?: readonly ReceiverEmployee[];
};

export type DailyReportReceivers = {
  /** "汇报人": by rule. */
  readonly sendInEmployee: readonly ReceiverEmployee[];
  /** "本团队成员" */
  readonly sameDeptEmployee: readonly ReceiverEmployee[];
  /** "协同团队成员" */
  readonly collaborativeTeam: readonly ReceiverDepartment[];
  /** "同级团队负责人" */
  readonly sameLevelLeader: readonly ReceiverEmployee[];
  /** "其他" */
  readonly copyInEmployee: readonly ReceiverEmployee[];
};

/** The lists as back ends send them: any of them may be missing. */
export type ReceiverLists = {
  readonly [List in keyof DailyReportReceivers]?: DailyReportReceivers[List] | null;
};

export type SavedReceivers = {
  readonly sameDeptEmployeeIds: readonly Id[];
  readonly sameLevelLeader: readonly Id[];
  readonly sendInEmployeeIds: readonly Id[];
  readonly collaborativeTeam: readonly {readonly deptId: Id; readonly employeeIds: readonly Id[]}[];
  readonly copyInEmployeeIds?: readonly Id[];
};

export type DailyReportSaveRequest = SavedReceivers & {
  /** The id of the report that is edited. */
  readonly reportId?: Id;
  readonly reportDate: string;
  readonly modules: readonly DailyReportModule[];
  /** Whether the messenger tells the receivers. */
  readonly reminder: boolean;
};

export type DailyReportRecord = ReceiverLists & {
  /** Missing if no report was written on that day. */
  readonly reportId?: Id | null;
  readonly reportDate?: string;
  readonly creator?: {
    readonly employeeId: Id;
    readonly employeeName?: string;
    readonly departmentName?: string;
  };
  readonly modules?: readonly DailyReportModule[] | null;
  readonly receiverList?: readonly (ReceiverEmployee & {readonly readStatus: number})[];
};

export type DailyReportQuery = {
  readonly reportId?: Id;
  readonly reportDate?: string;
  readonly creatorId?: Id;
};

export type DailyReportDraft = {
  readonly modify_time?: string | number;
  readonly modules?: readonly DailyReportModule[] | null;
};
export type LatestDailyReport = {
  readonly report_date?: string;
  readonly modules?: readonly DailyReportModule[] | null;
};

export type TemplateCard = {
  readonly card_type: string;
  readonly data?: {readonly [field: string]: any} | null;
};
export type TemplateModule = Omit<DailyReportModule, 'cards'> & {
  readonly cards?: readonly TemplateCard[] | null;
};

/** An entry as a section's editor draws it. A text entry comes unchanged. */
export type EditorSegment =
  | DailyReportCardItem
  | {
      readonly card_type: string;
      readonly data: {
        readonly html?: string;
        readonly content?: readonly TextLine[];
        readonly isProblem: boolean;
        readonly cardData: {readonly [field: string]: any};
        readonly placeholder: string;
      };
    };

/** The latest content that each section's editor has sent, by the section's index. */
export type SectionContents = {
  [section: string]: {readonly data: readonly DailyReportCardItem[]} | undefined;
};

export type {CardPeriodParams};
