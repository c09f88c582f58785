export type Choice = {label: string; value: number};
export const counted = (...labels: readonly string[]): readonly Choice[] =>
  labels.map((label, at) => ({label, value: at + 1}));

export const FOLLOW_TYPE = counted('电话', '拜访', '其他');
export const CUSTOMER_TYPE = counted('KP', 'KP推动者', '非KP');
export const VISIT_STATE = counted('未见面', '未合作', '待付款', '已付款');
