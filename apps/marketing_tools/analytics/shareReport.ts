import type {Id} from '@library/core/id';
import {API, fetch} from '../api';

/** Tells the back end of a share, by the codes of `shareConstants`. Nobody waits for it. */
export function onShareReport(
  employeeId: Id,
  sourceType: number,
  sourceForm: number,
  sourceId: Id,
  target: number,
) {
  const data = {employeeId, sourceType, sourceForm, sourceId, target};
  void fetch({url: API.shareReport, data}, {error: ({msg}) => console.log('shareReport error', msg)});
}
