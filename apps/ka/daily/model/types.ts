import type {Id} from '@library/core/id';
import type {CardPeriodParams} from '../cards/period';

/** A piece of a line. */
export type LineText = {readonly text: string; readonly type?: 'bold' | (string & {})};

/** A line of text: `isDone` only on to-dos. */
export type TextLine = {
  readonly card_type: string;
  readonly data: {readonly content?: readonly LineText[]; readonly isDone?: boolean};
};

/** What a card holds, and in `content` the lines that are written under it. */
export type CardData = {readonly content?: readonly TextLine[]; readonly [field: string]: any};

/** A line of text or a card. `card_type` tells them apart: see `DAILY_REPORT_CARD_TYPE`. */
export type DailyReportCardItem = {
  readonly card_type: string;
  readonly data: {readonly [field: string]: any};
  /** Goes with a warning when it is saved: what the figures belong to. */
  readonly relatedSystemInfo?: {readonly businessKey?: unknown; readonly businessType?: unknown};
};

export type DailyReportModule = {
  readonly module_name: string;
  /** What an empty section says. */
  readonly placeholder?: string;
  readonly cards: readonly DailyReportCardItem[];
  /** Nobody submits a report in which it is empty. */
  readonly is_required?: boolean;
  /** 1: it holds problems only. */
  readonly category?: number;
  /** Older reports and drafts have it in place of a name and a category. */
  readonly module_type?: number;
};

export type ReceiverEmployee = {
  readonly employeeId: Id;
  readonly employeeName: string;
  readonly departmentName?: string;
  /** The rules want him: he can't be taken off. */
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

/** As back ends send them: any list may be missing. */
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
  /** Of the report that is edited. */
  readonly reportId?: Id;
  readonly reportDate: string;
  readonly modules: readonly DailyReportModule[];
  /** The messenger tells the receivers. */
  readonly reminder: boolean;
};

export type DailyReportRecord = ReceiverLists & {
  /** Nobody has written when it is missing. */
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

/** By a section's index, what its editor told last. */
export type SectionContents = {
  [section: string]: {readonly data: readonly DailyReportCardItem[]} | undefined;
};

export type {CardPeriodParams};
