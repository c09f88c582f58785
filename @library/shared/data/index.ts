export {changeCount, useOnceInSight} from './changeCount';
export {useDeepCompareMemo, useDeepEffect} from './deep';
export {once, oncePerUser} from './once';
export {useStoredValues} from './storedValues';
export {
  type PageAnswer,
  type PagedRows,
  type PagedRowsOptions,
  type PageRequest,
  type RowSort,
  usePagedRows,
} from './usePagedRows';
export {useOneAtATime} from './useOneAtATime';
export {type Requested, type RequestOptions, useRequest} from './useRequest';
export {useSettled} from './useSettled';
export {withoutRepeats} from './withoutRepeats';
