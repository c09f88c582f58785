import {readFile, stat} from 'node:fs/promises';
import type {IncomingMessage, ServerResponse} from 'node:http';
import {basename, dirname, extname, join, normalize, sep} from 'node:path';
import {compress, type Encoding, encodingFor} from '../http';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.wasm': 'application/wasm',
  '.woff2': 'font/woff2',
};
const COMPRESSED = new Set(['.html', '.js', '.css', '.json', '.svg', '.wasm']);

const compressed = new Map<string, Buffer>();

/** The file for a path within a folder; `undefined` if the path leads out of the folder. */
export function fileIn(folder: string, path: string): string | undefined {
  try {
    const file = normalize(join(folder, decodeURIComponent(path)));
    return file.startsWith(normalize(folder) + sep) ? file : undefined;
  } catch {
    return undefined;
  }
}

/** Sends a file, if there is one. Files named by their content never change, so browsers may keep them. */
export async function sendFile(
  request: IncomingMessage,
  response: ServerResponse,
  file: string | undefined,
  isForGood = file !== undefined && basename(dirname(file)) === 'assets',
) {
  const found = file ? await stat(file).catch(() => undefined) : undefined;
  if (!file || !found?.isFile()) return false;

  const type = extname(file);
  const encoding: Encoding = COMPRESSED.has(type) ? encodingFor(request) : undefined;
  const version = `"${found.mtimeMs}-${found.size}-${encoding}"`;
  // Only a browser that doubts a kept file asks with its version.
  if (isForGood && request.headers['if-none-match'] === version) {
    response.writeHead(304).end();
    return true;
  }
  const key = `${file} ${found.mtimeMs} ${encoding}`;
  const bytes = compressed.get(key) ?? compress(await readFile(file), encoding);
  compressed.set(key, bytes);

  const isPicture = type === '.svg' || type === '.png';
  const lifetime = isForGood
    ? 'public, max-age=31536000, immutable'
    : isPicture
      ? 'max-age=3600'
      : 'no-cache';
  response.writeHead(200, {
    'Content-Type': types[type] ?? 'application/octet-stream',
    'Content-Length': bytes.length,
    'Cache-Control': lifetime,
    ...(isForGood && {ETag: version}),
    ...(encoding && {'Content-Encoding': encoding, Vary: 'Accept-Encoding'}),
  });
  response.end(request.method === 'HEAD' ? undefined : bytes);
  return true;
}
