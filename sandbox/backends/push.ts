import {type Backend, portalEnvelope} from '../backend';
import type {World} from '../world';
import {chatsOf, isWaiting} from '../world/messages';
import type {Person} from '../world/people';

type Phone = {device: string; write(message: unknown): void};

/** Connections of phones stay open when the world is reset. */
const phones = new Set<Phone>();

/** Sends conversations to a person's phones, and returns the number of those phones. */
export function tellPhones(world: World, {id}: Person, conversations: readonly object[]) {
  const own = [...phones].filter(({device}) => world.onlineDevices.get(device) === id);
  for (const phone of own) phone.write({data: {employeeId: id, conversations}});
  return own.length;
}

/** Sends unread conversations to a phone that has just connected or got another user. */
export function tellWaiting(world: World, device: string) {
  const person = world.people.find(({id}) => id === world.onlineDevices.get(device));
  const waiting = person ? chatsOf(world, person).filter(isWaiting) : [];
  if (person && waiting.length > 0) tellPhones(world, person, waiting);
}

function connect(world: World, device: string): Response {
  let phone: Phone;
  const stream = new ReadableStream<Uint8Array>({
    start(line) {
      const write = (text: string) => line.enqueue(new TextEncoder().encode(text));
      phone = {device, write: message => write(`data: ${JSON.stringify(message)}\n\n`)};
      phones.add(phone);
      // Tells the phone that the connection is open.
      write(':\n\n');
      tellWaiting(world, device);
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
  routes: {'GET /stream': ({query, world}) => connect(world, query['device'] ?? '')},
  orders: {
    'POST /send': ({body: {device, ...message}}) => {
      const receivers = [...phones].filter(phone => !device || phone.device === device);
      for (const phone of receivers) phone.write(message);
      return {phones: receivers.length};
    },
  },
};
