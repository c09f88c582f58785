import type {TokenAnswer} from '@library/common/session';
import type {ImBridgeMessage, ImConversation} from '@library/modules/Message/im/protocol';
import {type Answer, type Backend, portalEnvelope, Refusal, strict} from '../backend';
import {serviceAccount} from '../kinds/marketing';
import type {World} from '../world';
import {accountsOf, cardMessage, type Conversation, conversationsOf} from '../world/im';

const tokens = (world: World) => world.keep('IM tokens', () => new Map<string, number>());

const subscribe = (isSubscribe: number): Answer =>
  strict({senderid: serviceAccount}, ({world, person, query}) => {
    const account = accountsOf(world, person.id).find(one => one.senderid === Number(query['senderid']));
    if (!account) throw new Refusal(404, '服务号不存在');
    account.isSubscribe = isSubscribe;
  });

/** The portal's data on service accounts. */
export const im: Backend = {
  name: 'im',
  roots: ['/prod/portal', '/test/portal'],
  needs: 'session',
  ...portalEnvelope,
  routes: {
    'GET /im/token': strict({}, ({world, person}): TokenAnswer => {
      const token = world.newToken();
      tokens(world).set(token, person.id);
      return {token};
    }),
    'GET /im/service/list': strict({}, ({world, person}) => accountsOf(world, person.id)),
    'GET /im/service/subscribe': subscribe(1),
    'GET /im/service/unsubscribe': subscribe(0),
  },
};

/**
 * Faults that tests order of the IM cloud: `refuses` and `isStuck` name one of its functions, `isSilent` hides that it
 * is alive.
 */
type Mood = {refuses?: string; isSilent?: boolean; isStuck?: string};
const mood = (world: World) => world.keep('IM mood', (): Mood => ({}));

const newestFirst = (one: Conversation, other: Conversation) =>
  Number(other.isStickOnTop) - Number(one.isStickOnTop) ||
  // The conversation that was pinned last comes first.
  (one.isStickOnTop ? (other.pinnedAt ?? 0) - (one.pinnedAt ?? 0) : 0) ||
  (other.messages.at(-1)?.createdAt ?? 0) - (one.messages.at(-1)?.createdAt ?? 0);

const shown = ({id, isStickOnTop, isMuted, unreadCount, messages}: Conversation): ImConversation => ({
  id,
  isStickOnTop,
  isMuted,
  unreadCount,
  lastMessage: messages.at(-1),
  unreadMessageList: unreadCount > 0 ? messages.slice(-unreadCount) : [],
});

type Change = {stickOnTop?: boolean; mute?: boolean};

/** The functions of the IM cloud, as its page offers them. */
function run(
  all: Conversation[],
  method: string,
  [id, change = {}]: [id?: string, change?: Change],
): unknown {
  if (method === 'init') return undefined;
  if (method === 'getConversationList') return all.toSorted(newestFirst).map(shown);
  const conversation = all.find(one => one.id === id);
  if (!conversation) throw new Refusal(404, '会话不存在');
  switch (method) {
    case 'getConversationById':
      return shown(conversation);
    case 'getMessagesByConversationId':
      return conversation.messages;
    case 'markConversationRead':
      conversation.unreadCount = 0;
      return undefined;
    case 'setConversationSettings':
      if (change.stickOnTop) conversation.pinnedAt = performance.now();
      conversation.isStickOnTop = change.stickOnTop ?? conversation.isStickOnTop;
      conversation.isMuted = change.mute ?? conversation.isMuted;
      return undefined;
    default:
      throw new Refusal(404, `没有 ${method}`);
  }
}

// The IM cloud's page has another origin than the app.
const headers = {'Access-Control-Allow-Origin': '*', 'Cache-Control': 'no-store'};

export const imCloud: Backend = {
  name: 'im-cloud',
  roots: ['/im-cloud'],
  settings: {imPage: '{pages}/im', imTestPage: '{pages}/im', imApi: '/im-cloud', imTestApi: '/im-cloud'},
  needs: 'nothing',
  succeed: data => ({code: 1, data}),
  refuse: ({message}) => ({code: 0, message}),
  routes: {
    // The conversations, by which the page notices changes, and whether it must hide that it is alive.
    'GET /state': ({world, query}) => {
      const {isSilent = false} = mood(world);
      const all = conversationsOf(world, tokens(world).get(query['token'] ?? '') ?? 0);
      return Response.json({isSilent, state: JSON.stringify(all.map(shown))}, {headers});
    },
    'GET /call': ({world, query}) => {
      const {method = '', args = '[]', token = ''} = query;
      const person = tokens(world).get(token);
      const answer = (body: ImBridgeMessage['res']) => Response.json(body, {headers});
      const {refuses, isStuck} = mood(world);
      if (isStuck === method) return Response.json({isStuck: true}, {headers});
      if (!person) return answer({code: 0, message: 'not signed in'});
      if (refuses === method) {
        mood(world).refuses = undefined;
        return answer({code: 0, message: 'refused'});
      }
      try {
        return answer({code: 1, data: run(conversationsOf(world, person), method, JSON.parse(args))});
      } catch (error) {
        return answer({code: 0, message: String((error as Error).message)});
      }
    },
  },
  orders: {
    // {"employeeId": 1000001, "account": 90003, "card": {"title": "…"}}
    'POST /deliver': ({world, body: {employeeId, account, card}}) => {
      const conversation = conversationsOf(world, employeeId).find(({id}) => id.endsWith(`:${account}`));
      if (!conversation) throw new Error(`Nobody hears from ${account}`);
      conversation.messages.push(cardMessage(conversation.id, card, world.now()));
      conversation.unreadCount += 1;
      return {};
    },
    // {"refuses": "setConversationSettings"} once, {"isStuck": "getConversationList"}, {"isSilent": true}
    'POST /mood': ({world, body}) => Object.assign(mood(world), body),
  },
};
