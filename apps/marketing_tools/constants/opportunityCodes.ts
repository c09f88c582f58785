/** The codes with which the back end refuses to make an opportunity of a clue, or to save a customer. */
export const CREATE_OPPORTUNITY_ERROR = -4000;
export const CHECK_OPPORTUNITY_NAME_ERROR = -4001;
export const REQUEST_OPPORTUNITY_ERROR = -4002;
export const OPP_IS_PRIVATE = -4101;
export const OPP_IS_POOL = -4102;
export const OPP_OS_PRIVATE = -4103;
export const OPP_IS_PRIVATE_WITH_CLUE = -4111;
export const OPP_IS_POOL_WITH_CLUE = -4112;
export const OPP_OS_PRIVATE_WITH_CLUE = -4113;
export const OPP_OTHER_IS_PRIVATE = -4121;
export const OPP_OTHER_IS_POOL = -4122;
export const OPP_OTHER_OS_PRIVATE = -4123;
export const OPP_OTHER_IS_PRIVATE_WITH_CLUE = -4131;
export const OPP_OTHER_IS_POOL_WITH_CLUE = -4132;
export const OPP_OTHER_OS_PRIVATE_WITH_CLUE = -4133;
export const HIT_BPM = -4201;
export const ORVANE_CHECK_ERROR = -4202;
export const COMPANY_STATE_ERROR = -4203;
export const COMPANY_FORMER_NAME_ERROR = -4204;
export const HIT_KA_LA = -4205;
export const HIT_AGENT = -4206;
export const AREA_CHECK_ERROR = -4207;
export const HIT_OPP_ISOLATION = -4208;
export const OTHER_ALREADY_REQUEST = -4209;
export const OVER_FLOW = -4210;
export const INVALID_CHAR = -4211;
export const HIT_PUBLIC_LACK_INDUSTRY = -4212;
export const HIT_PUBLIC_OK = -4213;
export const AREA_HIT_AGENT = -4214;

// Groups of codes by their consequence. A code may be in several: each caller checks them in an order of its own.

/** The company can be claimed. */
export const CLAIM = HIT_PUBLIC_OK;

/** The user can do nothing about it. */
export const JUST_CLOSE: readonly number[] = [
  OVER_FLOW,
  OPP_IS_PRIVATE,
  OPP_IS_POOL,
  OPP_OS_PRIVATE,
  HIT_OPP_ISOLATION,
];

/** The customer's data must be changed first. */
export const NEED_EDIT_INFO: readonly number[] = [
  HIT_BPM,
  HIT_AGENT,
  HIT_KA_LA,
  OPP_OTHER_IS_PRIVATE,
  OPP_OTHER_IS_POOL,
  OPP_OTHER_OS_PRIVATE,
  AREA_CHECK_ERROR,
  INVALID_CHAR,
  COMPANY_STATE_ERROR,
  CREATE_OPPORTUNITY_ERROR,
];
export const REVEAL_ALL_DETAILS_BUSINESS: readonly number[] = [
  CREATE_OPPORTUNITY_ERROR,
  ORVANE_CHECK_ERROR,
  COMPANY_FORMER_NAME_ERROR,
  OTHER_ALREADY_REQUEST,
  REQUEST_OPPORTUNITY_ERROR,
  HIT_PUBLIC_LACK_INDUSTRY,
  CHECK_OPPORTUNITY_NAME_ERROR,
  AREA_HIT_AGENT,
];

/** Refusals while a customer is edited: which fields get their former values, and when the whole message is shown. */
export const RESET_COMPANY_NAME: readonly number[] = [
  CHECK_OPPORTUNITY_NAME_ERROR,
  HIT_BPM,
  HIT_AGENT,
  HIT_KA_LA,
  OPP_IS_PRIVATE,
  OPP_IS_POOL,
  OPP_OTHER_IS_PRIVATE,
  OPP_OTHER_IS_POOL,
  OPP_OS_PRIVATE,
  OPP_OTHER_OS_PRIVATE,
  HIT_PUBLIC_LACK_INDUSTRY,
  HIT_OPP_ISOLATION,
  INVALID_CHAR,
  COMPANY_STATE_ERROR,
];
export const RESET_NONE: readonly number[] = [
  OPP_IS_PRIVATE_WITH_CLUE,
  OPP_IS_POOL_WITH_CLUE,
  OPP_OS_PRIVATE_WITH_CLUE,
];
export const RESET_MUCH_INFO: readonly number[] = [AREA_CHECK_ERROR];
export const REVEAL_ALL_DETAILS: readonly number[] = [
  CREATE_OPPORTUNITY_ERROR,
  ORVANE_CHECK_ERROR,
  COMPANY_FORMER_NAME_ERROR,
  OTHER_ALREADY_REQUEST,
  REQUEST_OPPORTUNITY_ERROR,
  OVER_FLOW,
  AREA_HIT_AGENT,
];
