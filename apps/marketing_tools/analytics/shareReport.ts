import type {Id} from '@library/core/id';
import {API, fetch} from '../api';

/** Reports a share to the back end, by the codes of `shareConstants`. The result isn't awaited. */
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
