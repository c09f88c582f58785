import {toDate} from '@library/shared/dates';
import {materialApi, type MaterialOwner, type MaterialSignRecord, type SignFields} from './api';

/** Whether a shop has a record of what was sent. Customers' and activities' records can't be asked for. */
export const isSignedInto =
  ({poiId}: MaterialOwner) =>
  async ({materialIds}: SignFields, since: number) => {
    if (!poiId) return false;
    const {signRecordList} = (await materialApi.getMaterialDetail(poiId)) ?? {};
    const sent = materialIds.map(String);
    return (signRecordList ?? []).some(
      ({signTime = '', materials}) =>
        toDate(signTime).getTime() >= since &&
        materials?.length === sent.length &&
        materials.every(({materialId}) => sent.includes(String(materialId))),
    );
  };

/** Each activity once, in the order in which its first material was scanned. */
export const activitiesOf = ({materials}: MaterialSignRecord): string =>
  [...new Set(materials?.map(({activityName}) => activityName).filter(Boolean))].join('、');

export const typesOf = ({materials}: MaterialSignRecord): string =>
  (materials ?? []).map(({materialTypeName}) => materialTypeName).join('、');
