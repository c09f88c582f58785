import {appStorage} from '@library/common/session';
import {keepPages} from '.';

const KEY = 'unsavedForms';

/** Ends the app as phones do in the middle of a page. What that has kept is there for the next run. */
export function endApp(unmount = () => {}) {
  keepPages();
  const kept = appStorage.peek(KEY) ?? '';
  unmount();
  void appStorage.setItem(KEY, kept.replaceAll(/"run":[\d.e-]+/g, '"run":2'));
}
