import {expect, it} from 'vitest';
import {
  type Account,
  abnormalReasons,
  finishedOf,
  getCurrentProgress,
  isAbnormal,
  type SaleProgressDetail,
} from './progress';

const feed: Account = {
  account_type: 0,
  ad_status: 4,
  status: 7,
  recharge_state: 2,
  qualification_audit_status: 3,
  public_validation_status: 3,
};
const drevo: Account = {
  account_type: 12,
  ad_status: 4,
  status: 1,
  recharge_state: 1,
  public_validation_status: 3,
  bail_status: 3,
};

it('is done with the audit when every account kind of the merchant is, and tells conditions by kind', () => {
  const {steps, overConditions} = getCurrentProgress({advertise_infos: [feed, drevo], ioz_state: 2});
  expect(steps.filter(({isFinished}) => isFinished).map(({key}) => key)).toEqual(['contract', 'recharge']);
  const marked = ({title, isFinished}: {title: string; isFinished: boolean}) =>
    `${title}${isFinished ? '✓' : ''}`;
  expect(steps[3]?.groups?.map(group => group.steps.map(marked))).toEqual([
    ['资质审核✓', '对公验证✓'],
    ['资质审核', '对公验证✓', '缴纳保证金✓'],
  ]);
  expect(overConditions).toEqual({
    infoFlowAccount: {
      qualifyAudit: true,
      publicVerify: true,
      signed: true,
      recharge: true,
      sumitInvoice: true,
    },
    drevoAccount: {
      qualifyAudit: false,
      publicVerify: true,
      payBail: true,
      signed: false,
      recharge: false,
      sumitInvoice: true,
    },
  });

  const own = {private_state: 3, account_state: 4, assign_status: 1, visits: 0};
  const alone = getCurrentProgress({
    ...own,
    advertise_infos: [{...feed, online_state: 1}],
    ioz_state: 3,
  });
  expect(alone.steps.filter(({isFinished}) => !isFinished).map(({key}) => key)).toEqual(['visit']);
  const visited = getCurrentProgress({private_state: 1, account_state: 2, visits: 4});
  expect(visited.steps.filter(({isFinished}) => isFinished).map(({key}) => key)).toEqual(['visit']);
  expect(finishedOf(getCurrentProgress({}).steps)).toBe(0);
});

it('knows the states in which a contract is signed, and those in which an account has a fault', () => {
  const states = Array.from({length: 16}, (_, state) => state);
  const isSigned = (status: number) =>
    getCurrentProgress({advertise_infos: [{status}]}).steps.find(({key}) => key === 'contract')?.isFinished;
  expect(states.filter(isSigned)).toEqual([4, 7]);
  expect(states.filter(ad_status => isAbnormal({ad_status}))).toEqual([0, 3, 5, 7, 8, 10]);
});

const failed = {...feed, ad_status: 5, ad_status_name: '审核失败'};
const disabled = {...feed, ad_status: 0, ad_status_name: '已禁用'};

it.each<[string, SaleProgressDetail, string | undefined]>([
  ['good accounts', {advertise_infos: [feed], ad_status: 0}, undefined],
  ['a good state of his own', {advertise_infos: [], ad_status: 4}, undefined],
  [
    'the first of two bad accounts',
    {advertise_infos: [feed, disabled, failed]},
    '账户状态异常-已禁用，可能导致无法充值！',
  ],
  ['his own state alone', {advertise_infos: null, ad_status: 7}, '账户状态异常，可能导致无法充值！'],
])('warns before charging of %s', (_what, detail, warning) =>
  expect(getCurrentProgress(detail).steps.find(({key}) => key === 'recharge')?.error).toBe(warning),
);

it.each<[SaleProgressDetail, readonly string[]]>([
  [{advertise_infos: [failed], assign_status: 2}, ['账户状态异常', '申请外派leader驳回']],
  [{advertise_infos: [feed], assign_status: 3}, ['外派商机被OS驳回']],
  [{advertise_infos: [feed], assign_status: 1}, []],
  [{assign_status: 3}, []],
])('reports of %o: %j', (detail, reasons) => expect(abnormalReasons(detail)).toEqual(reasons));
