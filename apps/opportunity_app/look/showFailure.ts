import {failureText, isCancelled} from '@library/shared/http';
import {Toast} from 'vantel';

/** Tells in its own words why a request failed. What the page has called off itself isn't told. */
export function showFailure(error: unknown) {
  if (!isCancelled(error)) Toast.error({content: failureText(error), duration: 3000});
}
