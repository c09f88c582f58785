import {PembleSdk} from '@library/common/surveys';

type Operation =
  | 'operate_CustomerList'
  | 'operate_PublicLeadList'
  | 'operate_PrivateLeadList'
  | 'create_customer'
  | 'transfer_lead';

/** After some operations, asks the user for an opinion on the app. */
export function askOpinion(operation: Operation) {
  // A failure only means that there is no survey.
  PembleSdk.triggerEventAndOpen(operation).catch(() => undefined);
}
