import {colors} from 'vantel';
const green = {bgColor: colors.success_1, color: colors.success_6};
const orange = {bgColor: colors.warning_1, color: colors.warning_6};
const red = {bgColor: colors.danger_1, color: colors.danger_6};

type StatusColor = {bgColor: string; color: string};

/** How far the approval of a customer has come. */
export const customerStatusMap: Readonly<Record<string, StatusColor>> = {
  审批通过: green,
  审批中: orange,
  已作废: red,
  已冻结: red,
  未提交审批: red,
};
