type Choice = {label: string; value: number};
const counted = (...labels: readonly string[]): readonly Choice[] =>
  labels.map((label, at) => ({label, value: at + 1}));

export const FOLLOW_TYPE = counted('电话', '拜访', '其他');
export const CUSTOMER_TYPE = counted('KP', 'KP推动者', '非KP');
export const VISIT_STATE = counted('未见面', '未合作', '待付款', '已付款');
export const DISPATCH_TYPE = counted('当日', '隔日', '自拓', '指派');
export const IS_FOLLOW = counted('当日回访', '隔日回访', '搜集反馈', '继续逼单', '跟进资质', '无');

export const labelOf = <Value>(options: readonly {label: string; value: Value}[], value: unknown) =>
  options.find(option => String(option.value) === String(value))?.label;
