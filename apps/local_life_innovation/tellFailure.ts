import {failureText, isCancelled} from '@library/shared/http';
import {localServices} from '@library/shared/localLife';
import {Toast} from 'vantel';

/** Says why something didn't work, unless that is plain already. */
export function tellFailure(error: unknown, fallback = '网络异常') {
  if (isCancelled(error) || localServices.hasNoRights(error)) return;
  Toast.error(failureText(error, fallback));
}
