import type {IncomingMessage, ServerResponse} from 'node:http';
import {pipeline, Readable} from 'node:stream';
import type {ReadableStream} from 'node:stream/web';
import {brotliCompressSync, constants, gzipSync} from 'node:zlib';

const LARGEST_BODY = 50 * 1024 * 1024;

export async function readBody(request: IncomingMessage): Promise<Buffer> {
  const parts: Buffer[] = [];
  let size = 0;
  for await (const part of request) {
    size += part.length;
    if (size > LARGEST_BODY) throw new Error('The body is too large');
    parts.push(part);
  }
  return Buffer.concat(parts);
}

/** A form as a record. A field that comes several times becomes a list. */
function recordOf(form: FormData): Record<string, unknown> {
  const names = [...new Set(form.keys())];
  return Object.fromEntries(
    names.map(name => {
      const values = form.getAll(name);
      return [name, values.length > 1 ? values : values[0]];
    }),
  );
}

/** The body by its content type: a record for JSON and for forms, whose files are `File`s, else the text. */
export async function parseBody(bytes: Buffer, type = ''): Promise<unknown> {
  if (bytes.length === 0) return undefined;
  if (type.includes('json')) return JSON.parse(bytes.toString());
  if (!type.includes('form')) return bytes.toString();
  return recordOf(await new Response(new Uint8Array(bytes), {headers: {'Content-Type': type}}).formData());
}

/** An uploaded file. Only pictures keep their type: an uploaded page must not run in the browser. */
export function answerFile(file: File): Response {
  const isPicture = /^image\/(png|jpeg|gif|webp)$/.test(file.type);
  return new Response(file, {headers: {'Content-Type': isPicture ? file.type : 'application/octet-stream'}});
}

/** Leaves the values as they are: other servers of this machine set cookies, too, and decoding theirs could fail. */
export const parseCookies = (header = ''): Record<string, string> =>
  Object.fromEntries(
    header
      .split(';')
      .map(cookie => cookie.trim().split('='))
      .filter(([name]) => name)
      .map(([name = '', ...value]) => [name, value.join('=')]),
  );

const SMALLEST_COMPRESSED = 1024;

export type Encoding = 'br' | 'gzip' | undefined;

export function encodingFor(request: IncomingMessage): Encoding {
  const accepted = String(request.headers['accept-encoding'] ?? '');
  return accepted.includes('br') ? 'br' : accepted.includes('gzip') ? 'gzip' : undefined;
}

export function compress(bytes: Buffer, encoding: Encoding): Buffer {
  if (encoding === 'br') return brotliCompressSync(bytes, {params: {[constants.BROTLI_PARAM_QUALITY]: 5}});
  return encoding === 'gzip' ? gzipSync(bytes) : bytes;
}

type Reply = {status?: number; headers?: Record<string, string>; type: string; body: Buffer | string};

export function send(
  request: IncomingMessage,
  response: ServerResponse,
  {status = 200, headers, type, body}: Reply,
) {
  const bytes = Buffer.from(body as string);
  const encoding = bytes.length < SMALLEST_COMPRESSED ? undefined : encodingFor(request);
  const sent = compress(bytes, encoding);
  response.writeHead(status, {
    'Content-Type': type,
    'Content-Length': sent.length,
    'Cache-Control': 'no-store',
    ...(encoding && {'Content-Encoding': encoding, Vary: 'Accept-Encoding'}),
    ...headers,
  });
  response.end(sent);
}

/** Sends a picture, a file or a stream as a back end has made it. */
export function sendResponse(response: ServerResponse, {status, headers, body}: Response) {
  response.writeHead(status, Object.fromEntries(headers));
  // Piping ends the stream when the connection is closed.
  if (body) pipeline(Readable.fromWeb(body as ReadableStream), response, () => {});
  else response.end();
}

export const sendJson = (request: IncomingMessage, response: ServerResponse, data: unknown, status = 200) =>
  send(request, response, {status, type: 'application/json; charset=utf-8', body: JSON.stringify(data)});
