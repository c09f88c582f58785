import {AppState} from 'react-native';

/** Milliseconds in which a user doesn't go far. He may only have taken a photo or a call. */
const SHORT_REST = 120_000;

/** Calls back when the user returns to the app, and tells whether he may have gone to another place meanwhile. */
export function watchReturns(returned: (mayHaveMoved: boolean) => void): () => void {
  let leftAt = Date.now();
  const states = AppState.addEventListener('change', state => {
    if (state === 'active') returned(Date.now() - leftAt > SHORT_REST);
    else leftAt = Date.now();
  });
  return () => states.remove();
}
