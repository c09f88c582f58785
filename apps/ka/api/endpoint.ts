import type {SystemOptions} from '@library/shared/http';
import {DORNICK_API_PREFIX, PLANNING_API_PREFIX, TAMSK_ANALYSIS_API_PREFIX, TAMSK_API_PREFIX} from './hosts';
import {requestWrapper} from './systems';

/** All but the analyses: these have the time that their system gives. */
const WITHIN_15_SECONDS: SystemOptions = {timeout: 15_000};

/** `post<Fields, Data>('/path')` is a function that asks for it and gives the whole answer. */
const asking =
  (prefix: string, method: 'GET' | 'POST', usual?: SystemOptions) =>
  <Fields extends object = Record<string, unknown>, Data = any>(path: string, defaults = usual) =>
    requestWrapper<Fields, Data>({url: prefix + path, method}, defaults);

export const planningGet = asking(PLANNING_API_PREFIX, 'GET', WITHIN_15_SECONDS);
export const planningPost = asking(PLANNING_API_PREFIX, 'POST', WITHIN_15_SECONDS);
export const tamskPost = asking(`${TAMSK_API_PREFIX}/request.ajax?path=`, 'POST', WITHIN_15_SECONDS);
export const analysisGet = asking(TAMSK_ANALYSIS_API_PREFIX, 'GET');
export const analysisPost = asking(TAMSK_ANALYSIS_API_PREFIX, 'POST');
export const dornickPost = asking(DORNICK_API_PREFIX, 'POST', WITHIN_15_SECONDS);
