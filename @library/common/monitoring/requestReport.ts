/** An answer of the HTTP clients, or a request that has failed without one. */
export type RequestEnd = {
  config?: {
    url?: string;
    method?: string;
    headers?: unknown;
    performance?: {startTime: number; endTime?: number};
  };
  status?: number;
  headers?: unknown;
  request?: {status?: number};
};

// The steps of a request by the browser's names. Their times aren't known here.
const UNKNOWN_STEPS = {
  workerStart: 0,
  redirectStart: 0,
  redirectEnd: 0,
  domainLookupStart: 0,
  domainLookupEnd: 0,
  connectStart: 0,
  connectEnd: 0,
  secureConnectionStart: 0,
  responseStart: 0,
  transferSize: 0,
  encodedBodySize: 0,
  decodedBodySize: 0,
};

/** The report about a request. Its times are counted from the start of the app. */
export function describeRequest({config, status, headers, request}: RequestEnd, appLaunchTime: number) {
  if (!config?.url || !config.performance) return undefined;
  const {url, method, performance} = config;
  const {startTime, endTime = startTime} = performance;
  const [start, end] = [startTime - appLaunchTime, endTime - appLaunchTime];
  const duration = end - start;
  const answered = {...(headers as Record<string, unknown> | undefined)};
  return {
    api: url,
    request: {method, url, headers: {...(config.headers as object | undefined)}, timestamp: startTime},
    response: {
      status: status ?? request?.status ?? 0,
      is_custom_error: false,
      headers: answered,
      timestamp: endTime,
      timing: {
        ...UNKNOWN_STEPS,
        name: url,
        entryType: 'resource',
        initiatorType: 'xmlhttprequest',
        nextHopProtocol: 'http/1.1',
        startTime: start,
        fetchStart: start,
        requestStart: start,
        responseEnd: end,
        duration,
      },
    },
    duration,
    trace: {
      trace_id: answered['x-qz-logid'],
      log_id: answered['x-qz-logid'],
      trace_host: answered['x-qz-trace-host'],
    },
  };
}
