import {
  CLAIM,
  RESET_COMPANY_NAME,
  RESET_MUCH_INFO,
  RESET_NONE,
  REVEAL_ALL_DETAILS,
} from '../../constants/opportunityCodes';
import {
  COMPANY_NAME_EMPTY,
  MODIFY_OPPORTUNITY_MULTI,
  OTHERS_OPPORTUNITY,
  OWN_OPPORTUNITY,
  OWN_OPPORTUNITY_MULTI,
  OWN_OPPORTUNITY_WITHOUT_INDUSTRY,
} from './customerInfoConstants';

/** The questions and notices that follow when a customer isn't saved. */
export type Prompt =
  | 'merge'
  | 'mergeSeveral'
  | 'error'
  | 'claim'
  | 'resetName'
  | 'resetNothing'
  | 'resetPlaces'
  | 'reveal'
  | 'changeSeveral';

/** The first row that has a code counts. */
const prompts: readonly (readonly [Prompt, ...(number | readonly number[])[]])[] = [
  ['merge', OWN_OPPORTUNITY],
  ['mergeSeveral', OWN_OPPORTUNITY_MULTI],
  ['error', OTHERS_OPPORTUNITY],
  ['claim', CLAIM],
  ['resetName', COMPANY_NAME_EMPTY, RESET_COMPANY_NAME, OWN_OPPORTUNITY_WITHOUT_INDUSTRY],
  ['resetNothing', RESET_NONE],
  ['resetPlaces', RESET_MUCH_INFO],
  ['reveal', REVEAL_ALL_DETAILS],
  ['changeSeveral', MODIFY_OPPORTUNITY_MULTI],
];

export const promptFor = (code: number): Prompt | undefined =>
  prompts.find(([, ...codes]) => codes.flat().includes(code))?.[0];
