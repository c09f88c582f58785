export {useDeepCompareMemo, useDeepEffect} from './deep';
export {type RequestOptions, useRequest} from './useRequest';
