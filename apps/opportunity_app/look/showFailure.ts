import {failureText, isCancelled} from '@library/shared/http';
import {Toast} from 'vantel';

/** `tellFailure` with the time of this app's failures: three seconds. */
export function showFailure(error: unknown, fallback?: string) {
  if (!isCancelled(error)) Toast.error({content: failureText(error, fallback), duration: 3000});
}
