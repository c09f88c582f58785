import {failureText, hasNoRights, isCancelled} from '@library/common/http';
import {Toast} from 'vantel';

/** Shows why something failed, unless it was cancelled or the host shows its page for missing rights. */
export function tellFailure(error: unknown, fallback?: string) {
  if (!isCancelled(error) && !hasNoRights(error)) Toast.error(failureText(error, fallback));
}
