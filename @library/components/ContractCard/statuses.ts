/*
 * Turns the numeric states of a contract, its approval, its stamping and its archiving into a text
 * and a colour. The codes start at 1, so each table gets a blank entry at index 0 and a code can
 * be used as an index without arithmetic: `ContStatus[8]` is "已到期". An entry's place is therefore
 * its code, and inserting one in the middle would shift the codes after it.
 */
import {colors} from 'vantel';
/**
 * The tables share these five colours, so a change to one recolours its states in each table that
 * uses it.
 */
export const STATUS_PENDING_COLOR = colors.warning_6;
export const STATUS_PROGRESS_COLOR = colors.primary_6;
export const STATUS_SUCCESS_COLOR = colors.success_6;
export const STATUS_END_COLOR = colors.grey_9;
export const STATUS_FAIL_COLOR = colors.danger_6;

export type Status = {readonly text: string; readonly color: string};

/** Makes a table with the codes 1, 2 and so on. */
const countedFromOne = (
  ...statuses: readonly (readonly [text: string, color: string])[]
): readonly Status[] => [{text: '', color: ''}, ...statuses.map(([text, color]) => ({text, color}))];

// The cards use the first of these tables. Nothing uses the others and the codes by name yet.

export const EContStatus = {
  NO_EFFECTIVE: 1,
  EFFECTED: 2,
  FINISHED: 3,
  INVALID: 4,
  DELETED: 5,
  INVALID_LOCK: 6,
  TERMINATE: 7,
  EXPIRED: 8,
} as const;

/**
 * Has to keep the order of `EContStatus`, where `INVALID_LOCK` is 6 and so finds "作废锁定".
 */
export const ContStatus = countedFromOne(
  ['未生效', STATUS_PENDING_COLOR],
  ['已生效', STATUS_PROGRESS_COLOR],
  ['已完成', STATUS_SUCCESS_COLOR],
  ['已作废', STATUS_END_COLOR],
  ['已删除', STATUS_END_COLOR],
  ['作废锁定', STATUS_PENDING_COLOR],
  ['已终止', STATUS_END_COLOR],
  ['已到期', STATUS_FAIL_COLOR],
);

export const EApprovalStatus = {
  NO_SUBMIT: 1,
  APPROVING: 2,
  WITHDRAWN: 3,
  REJECTED: 4,
  APPROVED: 5,
} as const;

/**
 * Follows the order of `EApprovalStatus`: `REJECTED` is 4 and finds "驳回".
 */
export const ApprovalStatus = countedFromOne(
  ['未提交审批', STATUS_PENDING_COLOR],
  ['审批中', STATUS_PROGRESS_COLOR],
  ['已撤回', STATUS_END_COLOR],
  ['驳回', STATUS_FAIL_COLOR],
  ['审批通过', STATUS_SUCCESS_COLOR],
);

export const EStampStatus = {UNSTAMPED: 1, STAMPING: 2, STAMPED: 3} as const;

export const StampStatus = countedFromOne(
  ['未盖章', STATUS_PENDING_COLOR],
  ['盖章中', STATUS_PROGRESS_COLOR],
  ['已盖章', STATUS_SUCCESS_COLOR],
);

export const EArchiveStatus = {UNARCHIVE: 1, ARCHIVING: 2, ARCHIVED: 3} as const;

export const ArchiveStatus = countedFromOne(
  ['未归档', STATUS_PENDING_COLOR],
  ['归档中', STATUS_PROGRESS_COLOR],
  ['已归档', STATUS_SUCCESS_COLOR],
);
