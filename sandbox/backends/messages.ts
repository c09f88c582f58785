import type {Page, Unread} from '@library/modules/Message/private/api';
import {type Backend, type Call, Mistake, portalEnvelope, Refusal, strict} from '../backend';
import {oneself} from '../kinds/business';
import {chatWith, messageForMe} from '../kinds/marketing';
import {count, either, page} from '../kinds/values';
import {chatsOf, isWaiting} from '../world/messages';
import {tellPhones} from './push';

const LINE = {businessLineId: [7010392, 7226967]};
/** A link that opens a conversation may name no line. */
const lineOrNone = [0, ...LINE.businessLineId];
/** A card in a customer's conversation has an `id`, one of a service account a `msgId`. */
const countCard = strict({id: 'any', msgId: messageForMe}, () => undefined);

const chatOf = ({world, person, body}: Pick<Call, 'world' | 'person' | 'body'>) => {
  const chat = chatsOf(world, person).find(({clientId}) => clientId === body?.clientId);
  if (!chat) throw new Refusal(404, '会话不存在');
  return chat;
};

/** Customers' messages: `/sandbox/messages/receive` with `{employeeId, clientId, text}` plays a customer who writes. */
export const messages: Backend = {
  name: 'messages',
  roots: ['/prod/portal', '/test/portal'],
  needs: 'session',
  logsBodies: true,
  ...portalEnvelope,
  orders: {
    'POST /receive': ({world, body}) => {
      const person = world.people.find(({id}) => id === body.employeeId);
      if (!person) throw new Error(`Nobody has the id ${body.employeeId}`);
      const chat = chatOf({world, person, body});
      chat.lastMessage = body.text;
      chat.messageType = 10001;
      chat.existUnreadMessage = true;
      chat.lastActiveTime = world.now();
      return {phones: tellPhones(world, person, [chat])};
    },
  },
  routes: {
    'GET /im/message/unread': strict(LINE, ({world, person}): Unread => ({
      hasUnRead: chatsOf(world, person).some(isWaiting),
    })),
    'GET /im/message/top': strict(LINE, ({world, person}) =>
      chatsOf(world, person).filter(({isTop}) => isTop),
    ),
    'GET /im/message/list': strict({...LINE, index: count, size: page}, ({world, person, query}): Page => {
      const chats = chatsOf(world, person).filter(({isTop}) => !isTop);
      const [index, end] = [Number(query['index']), Number(query['index']) + Number(query['size'])];
      return {chatVoList: chats.slice(index, end), finalData: end >= chats.length};
    }),
    // Opens a conversation and marks it as read. A push message may name a customer without one.
    'POST /im/message/chat_link': strict(
      {
        businessLineId: lineOrNone,
        clientId: count,
        saleAvatarUri: 'any',
        clientAvatarUri: 'any',
        clientType: [0],
      },
      ({world, person, body}) => {
        const chat = chatsOf(world, person).find(({clientId}) => clientId === body?.clientId);
        if (chat) chat.existUnreadMessage = false;
        const query = new URLSearchParams({client: String(body?.clientId), name: chat?.name ?? '新客户'});
        return `{pages}/chat?${query}`;
      },
    ),
    'POST /im/message/setting': strict(
      {
        businessId: lineOrNone,
        // A conversation that a push message has opened doesn't know its number.
        chatId: either(value => value === 0, chatWith('clientId')),
        clientId: count,
        employeeId: oneself,
        isTop: [0, 1],
        isNoDisturb: [0, 1],
      },
      call => {
        const {isTop, isNoDisturb} = call.body;
        if ((isTop === undefined) === (isNoDisturb === undefined)) throw new Mistake('Not one setting');
        const chat = chatOf(call);
        if (isTop === undefined) chat.isNoDisturb = isNoDisturb;
        else chat.isTop = isTop;
      },
    ),
    'GET /im/message/shown': countCard,
    'GET /im/message/clicked': countCard,
  },
};
