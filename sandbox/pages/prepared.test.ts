import {IncomingMessage, ServerResponse} from 'node:http';
import {Socket} from 'node:net';
import {expect, it} from 'vitest';
import {createPreparations} from './prepared';

const ask = (url: string, cookie = '') =>
  Object.assign(new IncomingMessage(new Socket()), {url, headers: {host: 'web.example', cookie}});

it("gives a page's session only to the phone that has prepared it, whoever else knows address and view", () => {
  const preparations = createPreparations();
  const request = ask('/web-view/prepare');
  const response = new ServerResponse(request);
  const prepared = {id: 'view', url: 'https://web.example/report', headers: {Session: '1'}, script: 'run()'};
  preparations.add(prepared, request, response);
  const [cookie = ''] = String(response.getHeader('Set-Cookie')).split(';');

  for (const [from, headers, script] of [
    ['', {}, undefined],
    ['web_view=other', {}, undefined],
    [cookie, {session: '1'}, 'run()'],
    // A second time there are no headers, but further documents get the script.
    [cookie, {}, 'run()'],
  ] as const) {
    expect(preparations.takeHeaders(ask('/report', from))).toEqual(headers);
    expect(preparations.scriptFor(ask('/web-view/script', from), 'view')).toBe(script);
  }
});
