import {settings} from '../../settings';

/** The kinds of entries in a section, and two tools of its editor: `BOLD` and `CARD`, which opens the menu of cards. */
export const DAILY_REPORT_CARD_TYPE = {
  TEXT: 'text',
  ORDERED_LIST: 'ordered_list',
  UNORDERED_LIST: 'unordered_list',
  TODO_LIST: 'todo_list',
  CARD: 'card',
  BOLD: 'bold',
  ...settings.reportCards,
} as const;

/** The buttons below the problem section. Each is a kind of card, too. */
export const DAILY_REPORT_PROBLEMS_LIST = settings.reportProblems.map(([key, label]) => ({
  key: String(key),
  label,
}));

export type ProblemOption = (typeof DAILY_REPORT_PROBLEMS_LIST)[number];

export const DAILY_REPORT_PROBLEM_CARD_LIST: readonly string[] = [
  settings.reportCards.PROBLEM,
  ...DAILY_REPORT_PROBLEMS_LIST.map(({key}) => key),
];

/** The types of all cards: entries that are no text. */
export const DAILY_REPORT_CARD_LIST: readonly string[] = [
  ...Object.values(settings.reportCards),
  ...DAILY_REPORT_PROBLEM_CARD_LIST,
];

export const TEXT_CARD_LIST: readonly string[] = [
  DAILY_REPORT_CARD_TYPE.TEXT,
  DAILY_REPORT_CARD_TYPE.ORDERED_LIST,
  DAILY_REPORT_CARD_TYPE.UNORDERED_LIST,
  DAILY_REPORT_CARD_TYPE.TODO_LIST,
];
