import {PembleSdk} from '@library/common/surveys';

type Operation =
  | 'operate_CustomerList'
  | 'operate_PublicLeadList'
  | 'operate_PrivateLeadList'
  | 'create_customer'
  | 'transfer_lead';

/** After some operations the user may be asked what he thinks of the app. */
export function askOpinion(operation: Operation) {
  // Without an answer there is no survey: nothing that the user waits for.
  PembleSdk.triggerEventAndOpen(operation).catch(() => undefined);
}
