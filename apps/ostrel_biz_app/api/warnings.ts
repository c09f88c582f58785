import {bizAnalysis} from './backends';

export type WarningIndexItem = {
  warningCode: string;
  /** The type: whole types are ignored at once. */
  businessCode: string;
  businessName?: string;
  warningTitle?: string;
  warningContent?: string;
  warningIndexValue?: number | string | null;
  /** 3: a fraction, shown in percent. */
  warningIndexValueType?: number;
  /** 1: for the better. */
  warningIndexValueDirection?: number;
  /** A link to the details. */
  mobileJumpUrl?: string | null;
};

export const warningApi = {
  /** Of the signed-in user. */
  getWarningIndexList: bizAnalysis.operation<object, readonly WarningIndexItem[]>('/warning/list'),
  ignoreWarningIndex: bizAnalysis.operation<{blockEndTime: number; businessCode: readonly string[]}>(
    '/warning/ignore',
  ),
};
