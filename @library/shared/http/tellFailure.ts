import {failureText, hasNoRights, isCancelled} from '@library/common/http';
import {Toast} from 'vantel';

/** Says why something didn't work, unless it was called off or the host shows its page for users without rights. */
export function tellFailure(error: unknown, fallback?: string) {
  if (!isCancelled(error) && !hasNoRights(error)) Toast.error(failureText(error, fallback));
}
