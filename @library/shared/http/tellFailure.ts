import {failureText, hasNoRights, isCancelled} from '@library/common/http';
import {Toast} from 'vantel';

/**
 * Shows why something failed, or `text` in place of that, unless it was cancelled or the host shows its page for missing
 * rights.
 */
export function tellFailure(error: unknown, fallback?: string, text = failureText(error, fallback)) {
  if (!isCancelled(error) && !hasNoRights(error)) Toast.error(text);
}
