import {onUserReset} from '@library/core/userReset';
import axios, {type AxiosRequestConfig, type AxiosResponse} from 'axios';
import {companyRows} from '../config/companyPaths';
import {DebugSettings} from '../config/debugSettings';
import {redact} from '../security/redact';

export type HttpRecord = {
  id: string;
  method: string;
  /** The path without its host. */
  aliasUrl: string;
  fullUrl: string;
  statusCode: number | string;
  /** Milliseconds from the request to its answer. */
  time: number;
  startTime: string;
  request: Record<string, unknown>;
  response: unknown;
  responseHeaders: unknown;
  responseError?: unknown;
};

const LIMIT = 50;
const RANDOM_DIGITS = 3;
const NOT_RECEIVED = {desc: 'not received'};
/** The HTTP library keeps the headers of each method beside those of the request, under these names. */
const METHODS = new Set(['common', 'delete', 'get', 'head', 'post', 'put', 'patch']);

/** Addresses whose answers contain a session, which isn't recorded. */
const GIVES_SESSION = /login|ticket|token|\/cas\//i;
/** The same ones by the company's own paths. */
const sessionPaths = companyRows
  .filter(({path}) => GIVES_SESSION.test(path))
  .map(({theirs}) => theirs.replace('*', ''));
const givesSession = (url = '') =>
  GIVES_SESSION.test(url.split('?')[0] ?? '') || sessionPaths.some(path => url.includes(path));

let records: readonly HttpRecord[] = [];

const pad = (value: number, digits: number) => String(value).padStart(digits, '0');

/** The time with the fraction of the second in four digits. */
function clockOf(time: Date) {
  const parts = [time.getHours(), time.getMinutes(), time.getSeconds()].map(part => pad(part, 2));
  return [...parts, `${pad(time.getMilliseconds(), 3)}0`].join(':');
}

const pathOf = (url: string) => url.replace(/^https?:\/\/[^/]+/i, '') || url;

function describe({headers, method, timeout, url, data, params}: AxiosRequestConfig) {
  const sent = Object.entries({...headers}).filter(([name]) => !METHODS.has(name));
  const shown = {...Object.fromEntries(sent), 备注: '部分无用 header 已省略'};
  return redact({headers: shown, method, timeout, url, data, params});
}

const change = (id: string | undefined, fields: Partial<HttpRecord>) => {
  records = records.map(one => (one.id === id ? {...one, ...fields} : one));
};

/** Milliseconds since the request was sent. The record's id begins with that time. */
const since = (id = '') => Date.now() - Number(id.slice(0, -RANDOM_DIGITS));

type Answer = Pick<AxiosResponse, 'data' | 'headers' | 'status'> & {config: AxiosRequestConfig};

/** The last requests with their answers, for the debug tools. An error in here never affects a request. */
export const HttpRecorder = {
  saveRequest(request: AxiosRequestConfig): string {
    if (!DebugSettings.getHttpRecord()) return '';
    const id = `${Date.now()}${pad(Math.floor(Math.random() * 1000), RANDOM_DIGITS)}`;
    try {
      const fullUrl = redact(axios.getUri(request));
      const record: HttpRecord = {
        id,
        method: (request.method ?? 'get').toUpperCase(),
        aliasUrl: pathOf(fullUrl),
        fullUrl,
        statusCode: 200,
        time: 0,
        startTime: clockOf(new Date()),
        request: describe(request),
        response: NOT_RECEIVED,
        responseHeaders: NOT_RECEIVED,
      };
      records = [...records, record].slice(-LIMIT);
      request._recordTimeStamp = id;
    } catch (error) {
      console.log('saveRequest', error);
    }
    return id;
  },

  saveResponse({config, data, headers, status}: Answer) {
    const id = config?._recordTimeStamp;
    if (!id) return;
    try {
      const response = givesSession(config.url) ? {desc: '已省略'} : redact(data);
      change(id, {response, responseHeaders: redact({...headers}), statusCode: status, time: since(id)});
    } catch (error) {
      console.log('saveResponse', error);
    }
  },

  saveErrorResponse(answer?: Answer & {message?: string}) {
    const id = answer?.config?._recordTimeStamp;
    if (!id) return;
    const {status, data, message} = answer;
    change(id, {
      statusCode: status || '-1',
      response: data?.message,
      time: since(id),
      responseError: message,
    });
  },

  getLimit: () => LIMIT,
  getRecordList: (isNewestFirst = true) => (isNewestFirst ? records.toReversed() : records),
  clear() {
    records = [];
  },
};

onUserReset(HttpRecorder.clear);
