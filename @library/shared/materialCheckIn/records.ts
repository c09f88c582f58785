import {toDate} from '@library/shared/dates';
import {materialApi, type MaterialOwner, type MaterialSignRecord, type SignFields} from './api';

/** Whether a sign-in has been stored, by the shop's records. Those of customers and activities only the user knows. */
export const isSignedInto =
  ({poiId}: MaterialOwner) =>
  async ({materialIds}: SignFields, since: number) => {
    if (!poiId) return undefined;
    const {signRecordList} = (await materialApi.getMaterialDetail(poiId)) ?? {};
    const sent = materialIds.map(String);
    return (signRecordList ?? []).some(
      ({signTime = '', materials}) =>
        toDate(signTime).getTime() >= since &&
        materials?.length === sent.length &&
        materials.every(({materialId}) => sent.includes(String(materialId))),
    );
  };

/** The names of the activities, each once, in the order of the materials. */
export const activitiesOf = ({materials}: MaterialSignRecord): string =>
  [...new Set(materials?.map(({activityName}) => activityName).filter(Boolean))].join('、');

export const typesOf = ({materials}: MaterialSignRecord): string =>
  (materials ?? []).map(({materialTypeName}) => materialTypeName).join('、');
