import type {TagColors} from '@library/shared/ui';
import {colors} from 'vantel';

const green: TagColors = {backgroundColor: colors.success_1, color: colors.success_6};
const orange: TagColors = {backgroundColor: colors.warning_1, color: colors.warning_6};
const red: TagColors = {backgroundColor: colors.danger_1, color: colors.danger_6};

type StatusColors = Readonly<Record<string, TagColors>>;

/** The states of a customer's approval. */
export const customerStatusMap: StatusColors = {
  审批通过: green,
  审批中: orange,
  已作废: red,
  已冻结: red,
  未提交审批: red,
};

export const customerTagMap: StatusColors = {存量客户: green, 失效客户: red};

/** A company's states in the register. */
export const companyStatusColorMap: StatusColors = {
  存续: green,
  在业: green,
  迁入: orange,
  迁出: orange,
  '吊销,未注销': red,
  注销: red,
  停业: red,
  清算: red,
};

/** Whether an account may be opened for a company. */
export const JudgeStatusMap: Readonly<Record<number, {name: string; color: string}>> = {
  1: {name: '禁开', color: colors.danger_5},
  2: {name: '可开', color: colors.success_5},
  3: {name: '冲突', color: colors.warning_5},
};
