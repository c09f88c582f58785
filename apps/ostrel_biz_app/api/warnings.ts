import {bizAnalysis} from './backends';

export type WarningIndexItem = {
  warningCode: string;
  /** The type of the warning: whole types are ignored at once. */
  businessCode: string;
  businessName?: string;
  warningTitle?: string;
  warningContent?: string;
  warningIndexValue?: number | string | null;
  /** 3: a fraction, shown in percent. */
  warningIndexValueType?: number;
  /** 1 if the change is for the better. */
  warningIndexValueDirection?: number;
  /** A link to the details. */
  mobileJumpUrl?: string | null;
};

export const warningApi = {
  /** The signed-in user's warnings. */
  getWarningIndexList: bizAnalysis.operation<object, readonly WarningIndexItem[]>('/warning/list'),
  ignoreWarningIndex: bizAnalysis.operation<{blockEndTime: number; businessCode: readonly string[]}>(
    '/warning/ignore',
  ),
};
