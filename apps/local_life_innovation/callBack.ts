import {errorReport} from '@library/common/monitoring';

/** Tells who opened a page. He may have handed over anything, and no trouble of his undoes what was done here. */
export function callBack(callback: unknown, ...news: readonly unknown[]) {
  if (typeof callback !== 'function') return;
  try {
    callback(...news);
  } catch (error) {
    errorReport(error, {position: 'LocalLifeInnovationCallback'});
  }
}
