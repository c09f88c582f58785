/** The kinds of entries in a section, and two tools of its editor: `BOLD` and `CARD`, which opens the menu of cards. */
export const DAILY_REPORT_CARD_TYPE = {
  TEXT: 'text',
  ORDERED_LIST: 'ordered_list',
  UNORDERED_LIST: 'unordered_list',
  TODO_LIST: 'todo_list',
  CARD: 'card',
  BOLD: 'bold',
  ABNORMAL_WARNING: 'abnormal_warning',
  COST: 'cost',
  CUSTOMER: 'customer',
  OPPORTUNITY: 'opportunity',
  PERFORMANCE_PROGRESS: 'performance_progress',
  PIPELINE: 'pipeline',
  PROBLEM: 'problem',
  PROJECT: 'project',
} as const;

/** The buttons below the problem section. Each is a kind of card, too. */
export const DAILY_REPORT_PROBLEMS_LIST = [
  {key: 'customer_problem', label: '客户问题'},
  {key: 'product_problem', label: '产品问题'},
  {key: 'policy_problem', label: '政策问题'},
  {key: 'other_problem', label: '其他问题'},
] as const;

export type ProblemOption = (typeof DAILY_REPORT_PROBLEMS_LIST)[number];

const {ABNORMAL_WARNING, COST, CUSTOMER, OPPORTUNITY, PERFORMANCE_PROGRESS, PIPELINE, PROBLEM, PROJECT} =
  DAILY_REPORT_CARD_TYPE;

export type DataCardType =
  | typeof ABNORMAL_WARNING
  | typeof COST
  | typeof CUSTOMER
  | typeof OPPORTUNITY
  | typeof PERFORMANCE_PROGRESS
  | typeof PIPELINE
  | typeof PROJECT;
export type ProblemCardType = typeof PROBLEM | ProblemOption['key'];
export type CardType = DataCardType | ProblemCardType;

export const DAILY_REPORT_PROBLEM_CARD_LIST: readonly string[] = [
  PROBLEM,
  ...DAILY_REPORT_PROBLEMS_LIST.map(({key}) => key),
] satisfies ProblemCardType[];

/** The types of all cards: entries that are no text. */
export const DAILY_REPORT_CARD_LIST: readonly string[] = [
  ABNORMAL_WARNING,
  COST,
  CUSTOMER,
  OPPORTUNITY,
  PERFORMANCE_PROGRESS,
  PIPELINE,
  PROJECT,
  ...DAILY_REPORT_PROBLEM_CARD_LIST,
];

export const TEXT_CARD_LIST: readonly string[] = [
  DAILY_REPORT_CARD_TYPE.TEXT,
  DAILY_REPORT_CARD_TYPE.ORDERED_LIST,
  DAILY_REPORT_CARD_TYPE.UNORDERED_LIST,
  DAILY_REPORT_CARD_TYPE.TODO_LIST,
];
