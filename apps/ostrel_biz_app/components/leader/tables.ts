/** The ways in which a leader can look at the performance. */
export const ACHEIEVEMENT_BOARD_TRENDING_TYPE_ENUM = {DEPARTMENT: 1, TRENDING: 2} as const;
export const ACHEIEVEMENT_BOARD_TRENDING_TYPE = [
  {label: '部门', value: 1},
  {label: '业绩趋势', value: 2},
] as const;
export const ACHEIEVEMENT_BOARD_TRENDING_SHENGTAI_TYPE = [
  {label: '单双计', value: 1},
  {label: '业绩趋势', value: 2},
] as const;

/** The ways in which a leader can look at today's consumption. */
export const TODAY_TRENDING_TYPE_ENUM = {DEPARTMENT: 1, DELIVERYFORM: 2, TRENDING: 3} as const;
export const TODAY_TRENDING_TYPE = [
  {label: '部门', value: 1},
  {label: '投放形式', value: 2},
  {label: '小时级趋势', value: 3},
] as const;
