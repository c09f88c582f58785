import {spawn} from 'node:child_process';
import {once} from 'node:events';
import {existsSync, mkdirSync, readdirSync, writeFileSync} from 'node:fs';
import net from 'node:net';
import {setTimeout as wait} from 'node:timers/promises';
import path from 'node:path';
import type {ConnectOverCDPTransport} from 'playwright-core';

/** The small browser that WebKitGTK brings along. */
export const miniBrowser = readdirSync('/usr/lib')
  .map(folder => `/usr/lib/${folder}/webkit2gtk-4.1/MiniBrowser`)
  .find(existsSync);

const SETTINGS = path.resolve('dist/safari');

/** Has to be called once, before the first browser starts. */
export function writeSettings() {
  mkdirSync(`${SETTINGS}/gtk-3.0`, {recursive: true});
  // The browser's bar has many buttons, which would make its window wider than a phone.
  writeFileSync(`${SETTINGS}/gtk-3.0/gtk.css`, '* {min-width: 0; min-height: 0; padding: 0; font-size: 1px}');
}

export type MiniBrowser = {
  /** Sends an order of WebKit's domain "Automation", which WebDriver uses, too. */
  order: <Answer = void>(name: string, parameters?: object) => Promise<Answer>;
  close: () => Promise<void>;
};

/** Starts a browser on a screen of its own. Its inspector opens a line to each of its pages. */
export async function startMiniBrowser(
  options: readonly string[],
  env: NodeJS.ProcessEnv,
  meetPage: (line: ConnectOverCDPTransport) => void,
): Promise<MiniBrowser> {
  // The screen ends with this process, and the browser with its screen.
  const size = ['-screen', '0', '700x1600x24', '-nolisten', 'tcp', '-displayfd', '3'];
  const screen = spawn('setpriv', ['--pdeathsig', 'TERM', 'Xvfb', ...size], {
    stdio: ['ignore', 'ignore', 'ignore', 'pipe'],
  });
  const display = parseInt(String((await once(screen.stdio[3] as net.Socket, 'data'))[0]));
  // Each screen has another number, and so each browser another port.
  const port = 20_000 + display;
  const program = spawn(miniBrowser ?? '', ['--automation', ...options], {
    stdio: process.env['DEBUG'] ? 'inherit' : 'ignore',
    env: {
      ...process.env,
      DISPLAY: `:${display}`,
      GDK_BACKEND: 'x11',
      NO_AT_BRIDGE: '1',
      // What makes pages fast costs more than it saves until a test closes them.
      JSC_useDFGJIT: '0',
      Malloc: '1',
      WEBKIT_SKIA_ENABLE_CPU_RENDERING: '1',
      LIBGL_ALWAYS_SOFTWARE: '1',
      LP_NUM_THREADS: '0',
      WEBKIT_INSPECTOR_SERVER: `127.0.0.1:${port}`,
      XDG_CONFIG_HOME: SETTINGS,
      ...env,
    },
  });
  const socket = await connect(port);

  /** A message has its length, the order of its bytes, its name and its data. */
  function write(name: string, ...data: (string | Buffer)[]) {
    const body = Buffer.concat([`${name}\0`, ...data].map(part => Buffer.from(part)));
    const head = Buffer.from([0, 0, 0, 0, 1]);
    head.writeUInt32BE(body.length);
    socket.write(Buffer.concat([head, body]));
  }

  const lines = new Map<string, ConnectOverCDPTransport>();
  let control: (line: ConnectOverCDPTransport) => void;
  const isControlled = new Promise<ConnectOverCDPTransport>(resolve => (control = resolve));

  function hear(name: string, data: Buffer) {
    if (name === 'SendMessageToFrontend')
      lines
        .get(data.toString('hex', 0, 16))
        ?.onmessage?.(JSON.parse(data.toString('utf8', 16, data.length - 1)));
    if (name !== 'SetTargetList') return;
    // What can be controlled is named by two numbers: its process, and its own.
    const owner = data.subarray(0, 8);
    const gone = new Set([...lines.keys()].filter(key => key.startsWith(owner.toString('hex'))));
    for (const [, id = '', type] of data.toString('latin1').matchAll(/([^]{8})(WebPage|Automation)\0/g)) {
      const target = Buffer.concat([owner, Buffer.from(id, 'latin1')]);
      gone.delete(target.toString('hex'));
      if (lines.has(target.toString('hex'))) continue;
      const line: ConnectOverCDPTransport = {
        open: () => write('Setup', target),
        send: message => write('SendMessageToBackend', target, `${JSON.stringify(message)}\0`),
        close: () => line.onclose?.(),
      };
      lines.set(target.toString('hex'), line);
      if (type === 'WebPage') meetPage(line);
      else control(line);
    }
    for (const key of gone) {
      lines.get(key)?.onclose?.();
      lines.delete(key);
    }
  }

  let rest = Buffer.alloc(0);
  socket.on('data', data => {
    // Any answer will do. Without one the system waits 40 ms before it confirms what came, and the browser for that.
    write('Received');
    rest = Buffer.concat([rest, data]);
    while (rest.length > 5 && rest.length >= 5 + rest.readUInt32BE()) {
      const message = rest.subarray(5, 5 + rest.readUInt32BE());
      rest = rest.subarray(5 + message.length);
      const end = message.indexOf(0);
      hear(message.toString('latin1', 0, end), message.subarray(end + 1));
    }
  });
  socket.on('close', () => lines.forEach(line => line.onclose?.()));
  write('SetupInspectorClient', '\0');
  // A name and no capabilities, as GLib packs them: what has no fixed size is followed by the place of its end.
  write('StartAutomationSession', 'phone\0\0\0\x06');
  const browser = await isControlled;
  browser.open?.();
  const send = (name: string, params: object) =>
    new Promise<any>((resolve, reject) => {
      browser.onmessage = message => {
        const {id, result, error} = message as {id?: number; result: unknown; error?: {message: string}};
        // It also tells events.
        if (!id) return;
        if (error) reject(new Error(`${name}: ${error.message}`));
        else resolve(result);
      };
      browser.send({id: 1, method: `Automation.${name}`, params});
    });
  // It forgets to answer an order that comes before the end of another one.
  let last: Promise<unknown> = Promise.resolve();
  return {
    order(name, parameters = {}) {
      const answer = last.then(() => send(name, parameters));
      last = answer.catch(() => {});
      return answer;
    },
    async close() {
      // The next test's back ends must hear nothing of it.
      if (program.kill()) await once(program, 'exit');
      // Only now, because the next screen may get the same number, and its browser needs the port.
      screen.kill();
    },
  };
}

/** Tries until the browser answers. */
async function connect(port: number): Promise<net.Socket> {
  for (;;) {
    const socket = net.connect(port, '127.0.0.1');
    const isOpen = await once(socket, 'connect').catch(() => undefined);
    if (isOpen) return socket.setNoDelay().on('error', () => {});
    await wait(50);
  }
}
