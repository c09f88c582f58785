import type {IncomingMessage, ServerResponse} from 'node:http';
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

/** The body as its type says: a record for JSON and forms, else the text. None at all when it is empty. */
export function parseBody(bytes: Buffer, type = ''): unknown {
  if (bytes.length === 0) return undefined;
  const text = bytes.toString();
  if (type.includes('json')) return JSON.parse(text);
  return type.includes('x-www-form-urlencoded') ? Object.fromEntries(new URLSearchParams(text)) : text;
}

export const parseCookies = (header = ''): Record<string, string> =>
  Object.fromEntries(
    header
      .split(';')
      .map(cookie => cookie.trim().split('='))
      .filter(([name]) => name)
      .map(([name = '', ...value]) => [name, decodeURIComponent(value.join('='))]),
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

export const sendJson = (request: IncomingMessage, response: ServerResponse, data: unknown, status = 200) =>
  send(request, response, {status, type: 'application/json; charset=utf-8', body: JSON.stringify(data)});
