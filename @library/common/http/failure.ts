import {isRecord} from '@library/core/isRecord';

/**
 * Why a call gave no data: the back end said no, it answered with a bad status, there was no connection, no
 * answer in time, or the app itself called the request off.
 */
export type FailureKind = 'refused' | 'status' | 'offline' | 'timeout' | 'cancelled';

/** The body of a business answer, with whatever else a back end puts into it. */
export type AnswerBody<Data = unknown> = {
  readonly code?: number | string;
  readonly data?: Data | null;
  /** How many rows there are in all, where `data` is a page of them. */
  readonly total?: number;
  readonly message?: string;
  readonly msg?: string;
  readonly [field: string]: unknown;
};

/** Without the request's headers, which hold the session. */
export type FailedResponse = {
  readonly status: number;
  readonly statusText: string;
  readonly headers: Readonly<Record<string, unknown>>;
  readonly data: unknown;
};

type Details = {
  request?: {readonly url: string; readonly method?: string | undefined; readonly data?: unknown};
  response?: FailedResponse;
};

const TEXT_FIELDS = ['message', 'msg', 'errMsg', 'status_msg', 'error_msg'];

/** What a back end wrote for people, under one of the names that there are for it. */
export function writtenText(body: unknown, fields: readonly string[] = TEXT_FIELDS): string | undefined {
  if (!isRecord(body)) return undefined;
  const texts = fields.map(name => body[name]);
  return texts.find((text): text is string => typeof text === 'string' && text.trim() !== '');
}

/** The one way in which calls to back ends fail. Its message is always fit for people. */
export class BackendFailure extends Error {
  override readonly name = 'BackendFailure';
  readonly kind: FailureKind;
  readonly request: Details['request'];
  /** What came back, if anything did. */
  readonly response: FailedResponse | undefined;
  /** The host shows its page for that, unless the app has asked by itself: nothing more need be said. */
  hasNoRights = false;
  /** Older names for the kind of a failure on the way. */
  errorType?: string | number;

  constructor(kind: FailureKind, message: string, {request, response}: Details = {}) {
    super(message);
    this.kind = kind;
    this.request = request;
    this.response = response;
    if (kind === 'timeout') this.errorType = 'timeout';
    else if (kind === 'offline') this.errorType = 'no_internet';
  }

  /** The answer is no, and stays so however often one asks. */
  get isFinal() {
    return this.kind === 'refused' || this.status === 401 || this.status === 403;
  }
  /** The whole answer, as the back end wrote it. */
  get body(): AnswerBody {
    const data = this.response?.data;
    return isRecord(data) ? data : {};
  }
  get code() {
    return this.body.code;
  }
  get data() {
    return this.body.data;
  }
  get msg() {
    return this.message;
  }
  get status() {
    return this.response?.status;
  }
  get logId() {
    return this.response?.headers['x-qz-logid'];
  }
}

/** Nobody waits for the answer any more: the app has called the request off, or whoever had asked has signed out. */
export const isCancelled = (error: unknown) => error instanceof BackendFailure && error.kind === 'cancelled';

/**
 * The answer is lost: it may have been done all the same, and how things stand must be asked for. Whoever has signed
 * out since asks no more.
 */
export const isUnanswered = (error: unknown) =>
  error instanceof BackendFailure && !error.isFinal && error.kind !== 'cancelled';

/** The user may not do that, and has read so on the host's page if he has asked for it. */
export const hasNoRights = (error: unknown) => error instanceof BackendFailure && error.hasNoRights;

/** What a page says of a failure. The words of programs are for programmers: they give way to the fallback. */
export function failureText(error: unknown, fallback = '网络异常，请重试'): string {
  if (isCancelled(error)) return fallback;
  if (error instanceof BackendFailure) return error.message || fallback;
  return error instanceof Error ? fallback : (writtenText(error) ?? fallback);
}

/** The rows of an answer, where a list is expected and anything may come. */
export const listOf = <Row = any>(answer: unknown): readonly Row[] => (Array.isArray(answer) ? answer : []);
