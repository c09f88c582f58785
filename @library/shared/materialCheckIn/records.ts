import type {MaterialSignRecord} from './api';

/** Each activity once, in the order in which its first material was scanned. */
export const activitiesOf = ({materials}: MaterialSignRecord): string =>
  [...new Set(materials?.map(({activityName}) => activityName).filter(Boolean))].join('、');

export const typesOf = ({materials}: MaterialSignRecord): string =>
  (materials ?? []).map(({materialTypeName}) => materialTypeName).join('、');
