import {type Backend, portalEnvelope} from '../backend';

type Phone = {device: string; write(message: unknown): void};

/** Connections outlive a reset of the world. */
const phones = new Set<Phone>();

function connect(device: string): Response {
  let phone: Phone;
  const stream = new ReadableStream<Uint8Array>({
    start(line) {
      const write = (text: string) => line.enqueue(new TextEncoder().encode(text));
      phone = {device, write: message => write(`data: ${JSON.stringify(message)}\n\n`)};
      phones.add(phone);
      // Says that the line stands.
      write(':\n\n');
    },
    cancel: () => void phones.delete(phone),
  });
  return new Response(stream, {headers: {'Content-Type': 'text/event-stream', 'Cache-Control': 'no-store'}});
}

/** Brings messages to phones: `/sandbox/push/send` with `{title, message, data: {o_url}}`, to one `device` or to all. */
export const push: Backend = {
  name: 'push',
  roots: ['/push'],
  settings: {pushHost: '/push'},
  needs: 'nothing',
  ...portalEnvelope,
  routes: {'GET /stream': ({query}) => connect(query['device'] ?? '')},
  orders: {
    'POST /send': ({body: {device, ...message}}) => {
      const receivers = [...phones].filter(phone => !device || phone.device === device);
      for (const phone of receivers) phone.write(message);
      return {phones: receivers.length};
    },
  },
};
