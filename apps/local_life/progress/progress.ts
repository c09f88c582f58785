import type {Id} from '@library/core/id';

/** An ad account of a merchant, with the fields for its progress. */
export type Account = {
  readonly id?: Id;
  readonly account_type?: number;
  readonly ad_status?: number;
  readonly ad_status_name?: string | null;
  /** The state of the contract. */
  readonly status?: number;
  readonly recharge_state?: number;
  readonly online_state?: number;
  readonly qualification_audit_status?: number;
  readonly public_validation_status?: number;
  readonly bail_status?: number;
};

export type SaleProgressDetail = {
  readonly advertise_infos?: readonly Account[] | null;
  readonly assign_status?: number;
  readonly ad_status?: number;
  readonly private_state?: number;
  readonly visits?: number;
  readonly account_state?: number;
  readonly ioz_state?: number;
};

type Node = {readonly key: string; readonly title: string; readonly isFinished: boolean};
export type ProgressGroup = Omit<Node, 'isFinished'> & {readonly steps: readonly Node[]};
export type ProgressStep = Node & {readonly groups?: readonly ProgressGroup[]; readonly error?: string};

const WITH_OUTSIDE_STAFF = 3;
const ACCOUNT_OPENED = 4;
const CHARGED = 2;
const PASSED = 3;
const HANDING_OVER = 2;
const HANDED_OVER = 3;
const ONLINE = 1;
const SIGNED_CONTRACTS: readonly unknown[] = [4, 7];
/** The states of an ad account. Stands ready: the back end sends their names, too. */
export const ADStates = {
  0: '已禁用',
  1: '待账户审核',
  2: '待验证',
  3: '审核失败／可再次申请',
  4: '已审核完成',
  5: '审核失败／最终状态',
  6: '修改审核',
  7: '修改审核失败',
  8: '惩罚',
  9: '待审核',
  10: '自助开户待验证资质',
  11: '',
  12: '待合同归档',
  13: '待缴纳开户费',
  14: '待对公验证',
  101: '已签回待归档',
  102: '合同开始',
} as const;
/** The codes of 已禁用, two kinds of 审核失败, 修改审核失败, 惩罚, 自助开户待验证资质. */
const ABNORMAL: readonly unknown[] = [0, 3, 5, 7, 8, 10];

type Test = (account: Account) => boolean;
const isAudited: Test = account => account.qualification_audit_status === PASSED;
const isVerified: Test = account => account.public_validation_status === PASSED;
const hasPaidBail: Test = account => account.bail_status === PASSED;
const isSigned: Test = account => SIGNED_CONTRACTS.includes(account.status);
const isCharged: Test = account => account.recharge_state === CHARGED;
const isOnline: Test = account => account.online_state === ONLINE;
export const isAbnormal: Test = account => ABNORMAL.includes(account.ad_status);

/** The kinds of accounts. Their conditions for the handover differ. */
export const accountKinds = [
  {key: 'infoFlowAccount', type: 0, title: '信息流账户', needsBail: false},
  {key: 'drevoAccount', type: 12, title: 'Drevo账户', needsBail: true},
] as const;
type AccountKind = (typeof accountKinds)[number];

const conditions = [
  {key: 'qualifyAudit', title: '资质审核通过', isMet: isAudited},
  {key: 'publicVerify', title: '对公验证通过', isMet: isVerified},
  {key: 'payBail', title: '缴纳保证金', isMet: hasPaidBail},
  {key: 'signed', title: '合同已签回待归档/归档', isMet: isSigned},
  {key: 'recharge', title: '充值成功', isMet: isCharged},
  {key: 'sumitInvoice', title: '提交交接单'},
] as const;

export const conditionsOf = ({needsBail}: AccountKind) =>
  conditions.filter(({key}) => needsBail || key !== 'payBail');

/** Whether each condition of the handover is met, by the kind of account. */
export type HandoverConditionFlags = Readonly<
  Record<AccountKind['key'], Readonly<Partial<Record<(typeof conditions)[number]['key'], boolean>>>>
>;

function handoverConditions(accounts: readonly Account[], sheet: number | undefined): HandoverConditionFlags {
  const isSubmitted = sheet === HANDING_OVER || sheet === HANDED_OVER;
  const flags = accountKinds.map(kind => {
    const own = accounts.filter(({account_type}) => account_type === kind.type);
    const met = conditionsOf(kind).map(condition => [
      condition.key,
      'isMet' in condition ? own.some(condition.isMet) : isSubmitted,
    ]);
    return [kind.key, Object.fromEntries(met)];
  });
  return Object.fromEntries(flags);
}

const auditGroups = (accounts: readonly Account[]): readonly ProgressGroup[] =>
  accountKinds.flatMap(({key, type, title, needsBail}) => {
    const own = accounts.filter(({account_type}) => account_type === type);
    if (own.length === 0) return [];
    const steps = [
      {key: 'audit', title: '资质审核', isFinished: own.some(isAudited)},
      {key: 'verify', title: '对公验证', isFinished: own.some(isVerified)},
      ...(needsBail ? [{key: 'bail', title: '缴纳保证金', isFinished: own.some(hasPaidBail)}] : []),
    ];
    return [{key, title, steps}];
  });

const kindTitle = (type: number | undefined) =>
  accountKinds.find(kind => kind.type === type)?.title ?? '账户';

const chargeGroups = (accounts: readonly Account[]): readonly ProgressGroup[] =>
  accounts.length === 0
    ? []
    : [
        {
          key: 'accounts',
          title: '广告账户',
          steps: accounts.map((account, at) => ({
            key: String(at),
            title: `${kindTitle(account.account_type)}${account.id ?? ''}`,
            isFinished: isCharged(account),
          })),
        },
      ];

/** Warns that an account can't be charged in its state. The merchant's own state comes without a name. */
function chargeWarning(accounts: readonly Account[], own: number | undefined): string | undefined {
  const abnormal = accounts.find(isAbnormal);
  if (!abnormal && !(own && ABNORMAL.includes(own))) return undefined;
  const name = abnormal?.ad_status_name;
  return `账户状态异常${name ? `-${name}` : ''}，可能导致无法充值！`;
}

export const finishedOf = (steps: readonly Node[]) => steps.filter(({isFinished}) => isFinished).length;

/** The merchant's steps to an order and to the handover. */
export function getCurrentProgress(detail: SaleProgressDetail) {
  const accounts = detail.advertise_infos ?? [];
  const audits = auditGroups(accounts);
  const warning = chargeWarning(accounts, detail.ad_status);
  const steps: readonly ProgressStep[] = [
    {key: 'dispatch', title: '商机外派', isFinished: detail.private_state === WITH_OUTSIDE_STAFF},
    {key: 'visit', title: '客户拜访', isFinished: Number(detail.visits) > 0},
    {key: 'account', title: '账户开通', isFinished: detail.account_state === ACCOUNT_OPENED},
    {
      key: 'audit',
      title: '资质审核',
      isFinished: audits.length > 0 && audits.every(group => finishedOf(group.steps) === group.steps.length),
      groups: audits,
    },
    {key: 'contract', title: '合同签署', isFinished: accounts.some(isSigned)},
    {
      key: 'recharge',
      title: '账户充值',
      isFinished: accounts.some(isCharged),
      groups: chargeGroups(accounts),
      ...(warning && {error: warning}),
    },
    {key: 'handover', title: '客户交接', isFinished: detail.ioz_state === HANDED_OVER},
    {key: 'online', title: '广告上线', isFinished: accounts.some(isOnline)},
  ];
  return {steps, overConditions: handoverConditions(accounts, detail.ioz_state)};
}

/** The reasons to report when a user opens the progress of such a merchant. */
export function abnormalReasons({advertise_infos, assign_status}: SaleProgressDetail): readonly string[] {
  if (!advertise_infos) return [];
  return [
    advertise_infos.some(isAbnormal) && '账户状态异常',
    assign_status === 2 && '申请外派leader驳回',
    assign_status === 3 && '外派商机被OS驳回',
  ].filter(reason => reason !== false);
}
