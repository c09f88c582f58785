import type {AuthorityNode} from '@library/common/session';
import type {Person} from './person';

/** A tab, or one with sub-tabs. "_new" marks the tabs of all home pages but that of the channel staff. */
type Tab = string | readonly [tab: string, ...subTabs: string[]];

/** The learning menus, which belong to the old tab for everybody. */
const learning: Tab = ['discover', 'pkt', 'yxbd', 'xqz'];

const industry: readonly Tab[] = [
  'home_new',
  'dailyAnalysis_new',
  'customer_new',
  'discover_new',
  'me_new',
  learning,
];

export const menus = {
  none: [],
  industry,
  /** The menu with tabs for customers' messages and for opportunities. */
  radar: [
    'home_new',
    'message_new',
    'customer_new',
    'opportunity_new',
    'discover_new',
    'me_new',
    ['message', 'messageNotification', 'customerTrends'],
    ['opportunity', 'opportunity'],
    learning,
  ],
  selfService: ['home_new', 'selfDailyAnalysis_new', 'customer_new', 'discover_new', 'me_new', learning],
  channel: [
    'home',
    'workboard',
    'customer',
    ['opportunity', 'opportunity'],
    learning,
    'me',
    ...industry.slice(0, -1),
  ],
  /** The tab for messages comes from an experiment. */
  messages: ['home', ['message', 'messageNotification', 'customerTrends'], 'me'],
  local: ['home_new', 'me_new'],
  agency: ['me', 'customer'],
} satisfies Record<string, readonly Tab[]>;

/** Whether the person's menu contains the learning menus. */
export const hasLearning = ({menu}: Person) => (menus[menu] as readonly Tab[]).includes(learning);

const subTabs: Readonly<Record<string, AuthorityNode>> = {
  pkt: {code: 'menu.discover1.pkt', name: 'Pellumo课堂'},
  yxbd: {code: 'menu.discover1.yxbd', name: '营销宝典'},
  xqz: {code: 'menu.discover1.xqz', name: '行业头条'},
};

/** The menu tree in the portal's form. */
export const menuOf = ({name, menu}: Person): AuthorityNode[] => [
  {
    code: 'menu',
    name,
    priority: 0,
    children: (menus[menu] as readonly Tab[]).map((entry, priority): AuthorityNode => {
      const [tab, ...below] = typeof entry === 'string' ? [entry] : entry;
      const children = below.map(
        (subTab): AuthorityNode => subTabs[subTab] ?? {code: `menu.${tab}.${subTab}`, name: subTab},
      );
      return {code: `menu.${tab}`, name: tab, priority, children};
    }),
  },
];
