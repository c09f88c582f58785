/*
 * Works out which functions, panels and features a person gets in the app. The conditions in
 * `mayUse` come first: the panels of "me" and `mayConvert` ask them, while `featuresOf` looks just
 * at the person's part. `functionsOf` then wraps the panels in a tree of rights whose codes grow
 * from parent to child.
 */
import type {AuthorityNode} from '@library/common/session';
import {hasLearning} from './menus';
import type {Person} from './people';
import {roles as rolesByName} from './roles';

type Entry = readonly [key: string, name: string, needs?: keyof typeof mayUse];

/**
 * A child's code is its parent's code, a dot and its own key, such as
 * `function.me.quickOperation.setting`. Children get none of their own, and an entry's third
 * element isn't read here, so callers filter by `needs` first.
 */
const right = (code: string, name: string, children: readonly Entry[] = []): AuthorityNode => ({
  code,
  name,
  children: children.map(([key, label]) => right(`${code}.${key}`, label)),
});

const settings = ['setting', '设置'] as const;

const operations = [
  ['myPemble', '意见反馈'],
  settings,
  ['messagesubscribesetting', '消息订阅设置'],
  ['messagenotificationsetting', '消息提醒设置'],
  ['devicemanagement', '设备管理'],
] as const;

/**
 * The same id as in staff.ts. This person has a role, so without the check by id both `toolkit`
 * and `strategies` would be granted.
 */
const ECOLOGY_SALESPERSON = 1000016;

/** The conditions for using whole systems. */
export const mayUse = {
  toolkit: ({id, kind, roles, agent}: Person) =>
    id !== ECOLOGY_SALESPERSON && (roles.length > 0 || !!agent || kind === 'auditor'),
  strategies: ({id, roles}: Person) => id !== ECOLOGY_SALESPERSON && roles.length > 0,
  learning: hasLearning,
  // `includes` compares objects by identity, so a person must hold the very object from roles.ts,
  // not a copy.
  localServices: ({roles}: Person) => roles.includes(rolesByName.localServices),
  customerData: ({part}: Person) => part === 'leads' || part === 'sells',
};

const favorites = [
  ['favorCustomer', '我的客户'],
  ['favorCase', '我的案例'],
] as const;

const services = [
  ['marketBooks', '营销宝典', 'learning'],
  ['caseHubList', '案例大全', 'toolkit'],
  ['gastrelProposal', 'Gastrel提案', 'toolkit'],
  ['strategyBox', '策略盒子', 'strategies'],
] as const;

/** The panels of the page "me", for both the new and the old home page. */
function panelsOf(person: Person): AuthorityNode[] {
  const {kind, roles, agent} = person;
  if (kind === 'agent') return agent ? [right('function.me.businessCard', '电子名片')] : [];
  // Filtered once, as both sets of panels offer the same services.
  const usable = services.filter(([, , needs]) => mayUse[needs](person));
  const panels = (ending: string) => {
    const code = (panel: string) => `function.me.${panel}${ending}`;
    if (roles.length === 0) return [right(code('quickOperation'), '快捷操作', [settings])];
    return [
      // The app shows both entries or none, so one right stands for them.
      ...(mayUse.toolkit(person) ? [right(code('customerCase'), '客户案例', favorites)] : []),
      right(code('businessCard'), '电子名片'),
      ...(usable.length > 0 ? [right(code('market'), '营销工具', usable)] : []),
      right(code('quickOperation'), '快捷操作', operations),
      right(code('banner'), 'Banner位'),
    ];
  };
  // Both sets stand side by side and differ by their codes alone, such as `function.me.banner` and
  // `function.me.banner_new`.
  return [...panels(''), ...panels('_new')];
}

export const functionsOf = (person: Person): readonly AuthorityNode[] => [
  right('function.home', '首页'),
  {...right('function.me', '我的'), children: panelsOf(person)},
];

/**
 * The order counts: `featuresOf` gives salespeople the first three, so CONSUME, CUSTOMER and
 * PROJECT.
 */
const cards = ['CONSUME', 'CUSTOMER', 'PROJECT', 'PERFORMANCE', 'WARNING'].map(
  card => `CAN_ADD_${card}_CARD`,
);

/** The sales system's rights, by their kinds. */
export const features = {
  DAILY_REPORT_CARD: cards,
  ANALYSIS_DOWNLOAD: ['CAN_DOWNLOAD_BRAND_ANALYSIS_DATA', 'CAN_DOWNLOAD_INDUSTRY_ANALYSIS_DATA'],
  VISIT_TEAM: ['CAN_VIEW_VISIT_TEAM_RECORD'],
} as const satisfies Record<string, readonly string[]>;

/** Salespeople have three of the cards for reports, leaders everything. */
export const featuresOf = ({part}: Person): readonly string[] => {
  if (part === 'sells') return cards.slice(0, 3);
  return part === 'leads' ? Object.values(features).flat() : [];
};

/** Whether the person may turn visitors into opportunities. */
export const mayConvert = (person: Person) => person.kind === 'staff' && mayUse.toolkit(person);
