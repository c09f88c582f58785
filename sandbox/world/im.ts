/*
 * Supplies the service accounts and message histories that staff see in the messenger. A table of
 * cards with ages in minutes is turned into messages with times, grouped into one conversation per
 * account, and overlaid with settings such as muting. The world keeps both the accounts and the
 * conversations per person from the first call on, so later calls return the same objects, with
 * any changes made to them. One employee has an additional account with an authority letter.
 */
import type {ServiceAccount} from '@library/modules/Message/im/ImService';
import type {ImMessage} from '@library/modules/Message/im/protocol';
import type {MessageCardContent} from '@library/modules/Message/service/cardContent';
import type {SharedLetter} from '../../apps/marketing_service/lent/AuthorityMessageCard';
import type {World} from '.';

/** A service account, which sends messages to staff. */
type Account = {-readonly [Field in keyof ServiceAccount]: ServiceAccount[Field]};

type Message = Required<ImMessage> & {readonly createdAt: number};

/**
 * One person's exchange with one account. These objects are kept in the world, so changing one in
 * place lasts until the reset.
 */
export type Conversation = {
  id: string;
  isStickOnTop: boolean;
  /**
   * Not set by anything here, even for the conversation that starts on top, so readers must cope
   * with its absence.
   */
  pinnedAt?: number;
  isMuted: boolean;
  /**
   * Comes from `settings` and isn't counted from the messages: account 90001 starts with 2 unread
   * out of 4.
   */
  unreadCount: number;
  messages: Message[];
};

const CARD = 40008;
const MINUTE = 60_000;

/**
 * `query` is appended as it is, after the page, so it has to begin with '&'.
 */
const link = (page: string, query = '') => `pordex3711://zorn_portal/open?page=${page}${query}`;

/** A row that cards leave out. */
const withoutValue = {label: '名额'} as NonNullable<MessageCardContent['listData']>[number];

/**
 * The messages of the service accounts, the newest last: their age in minutes, and the card, or a text that isn't one.
 */
const written: Record<string, readonly (readonly [minutes: number, content: MessageCardContent | string])[]> =
  {
    90001: [
      [60 * 50, 'not a card'],
      [
        60 * 26,
        {
          title: '本周热点已更新',
          richText:
            '<p>看看<b>同行</b>在投什么：</p><script>top.hacked = 1</script><p onclick="top.hacked = 1"><a href="{pages}/s/trends">热点榜单</a> <a href="javascript:top.hacked=1">领取奖品</a></p><img src="x" onerror="top.hacked=1">',
        },
      ],
      [90, {title: '客户私信功能上线', buttonName: '去看看', buttonUrl: link('PersonalMessagePage')}],
      [
        20,
        {
          title: '618 大促激励政策发布',
          description: '活动期间新签客户享双倍激励，名额有限。',
          listData: [{label: '截止日期', value: '06-18'}, withoutValue],
          buttonName: '查看详情',
          buttonUrl: '{pages}/s/618',
        },
      ],
    ],
    90002: [
      [60 * 30, {title: '合同 HT-2093 已通过', description: '审批人：李娜'}],
      [60 * 5, {title: '合同 HT-2101 待您审批', buttonName: '去审批', buttonUrl: link('OstrelWorkBoard')}],
      [60 * 3, {title: '出差申请已通过'}],
    ],
    90003: [[60 * 80, {title: '客户晨星汽车预算即将用完', listData: [{label: '剩余', value: '2,300 元'}]}]],
  };

/**
 * Differences from the defaults in `conversation`, by account. Accounts without an entry start
 * unmuted, unpinned and read.
 */
const settings: Record<string, Partial<Conversation>> = {
  90001: {isStickOnTop: true, unreadCount: 2},
  90002: {isMuted: true, unreadCount: 3},
};

const LETTERS = 90004;
/** The employee whose customer has signed an authority letter. */
const AUTHORIZED = 1000011;

export const accountsOf = (world: World, person: number) =>
  world.keep(`service accounts of ${person}`, (): Account[] => [
    {senderid: 90001, name: '运营通知', avatarUrl: '', isSubscribe: 1},
    {senderid: 90002, name: '审批助手', avatarUrl: '', isSubscribe: 1},
    {senderid: 90003, name: '客户提醒', avatarUrl: '', isSubscribe: 0},
    ...(person === AUTHORIZED ? [{senderid: LETTERS, name: '授权中心', avatarUrl: '', isSubscribe: 1}] : []),
  ]);

/**
 * Belongs to the module and not to the world, so a reset doesn't restart it and message ids don't
 * repeat while the process runs.
 */
let count = 0;

/** A message as the IM cloud keeps it. */
export function cardMessage(
  conversationId: string,
  card: MessageCardContent | string,
  createdAt: number,
  more: object = {},
): Message {
  count += 1;
  return {
    serverId: `s${count}`,
    conversationId,
    type: CARD,
    content: typeof card === 'string' ? card : JSON.stringify(card),
    createdAt,
    ext: {message_id: `m${count}`, ...more},
  };
}

/**
 * Gives the same id for an account as number or text; the keys of `written` arrive as text,
 * `LETTERS` as a number.
 */
const idOf = (person: number, account: number | string) => `0:1:${person}:${account}`;

/**
 * The settings override the defaults before them, but not the messages after them.
 */
const conversation = (person: number, account: number | string, messages: Message[]): Conversation => ({
  id: idOf(person, account),
  isStickOnTop: false,
  isMuted: false,
  unreadCount: 0,
  ...settings[account],
  messages,
});

/** The card of an authority letter, which the app `marketing_service` draws. */
function letterTo(person: number, createdAt: number): Message {
  const card: MessageCardContent = {
    title: '晨光美妆授权函',
    description: '客户已确认授权内容，可以分享给对接人。',
    buttonName: '查看授权函',
    buttonUrl: '{pages}/authLetter/60001',
  };
  const shared: SharedLetter = {
    shareTitle: '晨光美妆授权函',
    coverImageUrl: '{app}/prod/tools/backend/common/image/?fileId=0-640x512',
  };
  // The card travels as JSON in the content, while the code and the sharing data go into `ext`,
  // beside the message's id.
  return cardMessage(idOf(person, LETTERS), card, createdAt, {
    card_code: 'zornAuthorityShareMessageCard',
    ...shared,
  });
}

/**
 * Ages count back from the first call for a person: 90 minutes become 5,400,000 milliseconds.
 * After that the times stay fixed.
 */
export const conversationsOf = (world: World, person: number) =>
  world.keep(`IM conversations of ${person}`, (): Conversation[] => [
    ...Object.entries(written).map(([account, cards]) =>
      conversation(
        person,
        account,
        cards.map(([minutes, card]) =>
          cardMessage(idOf(person, account), card, world.now() - minutes * MINUTE),
        ),
      ),
    ),
    ...(person === AUTHORIZED
      ? [conversation(person, LETTERS, [letterTo(person, world.now() - 200 * MINUTE)])]
      : []),
  ]);
