import {failureText, isCancelled} from '@library/shared/http';
import {Toast} from 'vantel';

/** As `tellFailure`, with time to read it: this app's failures stay for three seconds. */
export function showFailure(error: unknown, fallback?: string) {
  if (!isCancelled(error)) Toast.error({content: failureText(error, fallback), duration: 3000});
}
