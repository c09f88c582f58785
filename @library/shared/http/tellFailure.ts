import {failureText, hasNoRights, isCancelled} from '@library/common/http';
import {Toast} from 'vantel';

/**
 * Shows why something failed, unless it was cancelled or the host shows its page for missing rights. A form's `told` adds
 * whose form it was to the text, once its page has gone.
 */
export function tellFailure(error: unknown, fallback?: string, told = (text: string) => text) {
  if (!isCancelled(error) && !hasNoRights(error)) Toast.error(told(failureText(error, fallback)));
}
