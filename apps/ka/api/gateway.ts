import {settings} from '@library/common/config';
import {hostTexts} from '@library/shared/http';
import {salesBackend} from '@library/shared/services/sales';
import {ppeHeader} from './lane';

/**
 * The sales system, in the lane that the app was opened with. A toast tells of its failures, unless the call is quiet.
 * All other systems are in `systems.ts`.
 */
export const gateway = salesBackend({
  title: '大客 接口请求',
  lanes: {test: settings.testLane, preRelease: ppeHeader},
  noRightsCodes: [814, 515],
  textFields: ['msg', 'message'],
  texts: hostTexts,
  toasts: ['refused', 'status', 'offline', 'timeout'],
});

/** The gateway's lists; most have the number of all rows. */
export type ItemList<Row> = {readonly items?: readonly Row[]; readonly total_count?: number};
