/** Values of `updateStrategy`: the clues that a change applies to. */
export const UPDATE_STRATEGY = {
  DEFAULT: 1,
  /** Only this clue. */
  SINGLE: 2,
  /** All clues of its opportunity. */
  ALL: 3,
} as const;
export type UpdateStrategy = (typeof UPDATE_STRATEGY)[keyof typeof UPDATE_STRATEGY];

/** Codes with which the back end refuses to save a customer, in addition to those for opportunities. */
export const OWN_OPPORTUNITY = -1000;
export const OTHERS_OPPORTUNITY = -1001;
export const COMPANY_NAME_EMPTY = -1002;
/** The company is the user's own opportunity, and this clue belongs to another one with more clues. */
export const OWN_OPPORTUNITY_MULTI = -1003;
export const MODIFY_OPPORTUNITY_MULTI = -1004;
export const OWN_OPPORTUNITY_WITHOUT_INDUSTRY = -1005;
