import type {IncomingMessage, ServerResponse} from 'node:http';
import {join} from 'node:path';
import {sendJson} from '../http';
import {fileIn, sendFile} from '../serve/files';

const folder = join(process.cwd(), 'sandbox/pages/html');

/** The maker's web pages, which the app shows in web views. */
export async function sendWebPage(request: IncomingMessage, response: ServerResponse) {
  const {pathname} = new URL(request.url ?? '/', 'http://pages');
  const file = pathname.endsWith('/') ? `${pathname}index.html` : pathname;
  if (!(await sendFile(request, response, fileIn(folder, file)))) sendJson(request, response, {}, 404);
}
