/*
 * Explains drops in cost on three levels: a tree of groups, accounts and plans, then the details
 * of one account, and those of one plan. Each compares today so far with yesterday up to the same
 * hour. The tree is limited by its scope, whereas the two detail routes look up a single id and
 * must pass `visible` before they answer.
 */
import type {
  AccountDiagnoseResult,
  DiagnoseConclusion,
  DiagnoseNode,
  Owners,
  PlanDiagnoseResult,
} from '../../../apps/ostrel_biz_app/api/diagnosis';
import {type Backend, type Call, Refusal, strict} from '../../backend';
import {aboutScope, adPlan, narrowed} from '../../kinds/analysis';
import {account as anyAccount} from '../../kinds/business';
import {type Account, accountsBy, accountsIn} from '../../world/accounts';
import {type AdPlan, adPlans, plansOf} from '../../world/adPlans';
import {costsAt} from '../../world/costs';
import {addDays} from '../../world/dates';
import {findPerson} from '../../world/people';
import {accountsOf, checkView} from '../scope';

const ACCOUNT = 2;
const PLAN = 3;

/** The groups that have spent less than yesterday by the same hour, with all their accounts and plans. */
const groups = aboutScope(narrowed, (scope, {world}): DiagnoseConclusion => {
  const {soFar} = costsAt(world.now());
  // Works for accounts and plans alike, and leaves out the cost because the nodes show only the
  // change.
  const changeOf = (spenders: Parameters<typeof soFar>[0]) => {
    const {diff, ratio} = soFar(spenders);
    return {diff, ratio};
  };
  const planNode = (plan: AdPlan): DiagnoseNode => ({
    id: plan.id,
    type: PLAN,
    name: plan.name,
    ...changeOf([plan]),
  });
  const accountNode = (account: Account): DiagnoseNode => ({
    id: account.id,
    type: ACCOUNT,
    name: account.name,
    ...changeOf([account]),
    child: plansOf(account).map(planNode),
  });
  // Only groups are tested for a fall. Below a fallen group, accounts and plans appear even if
  // they rose, but accounts with no cost on either day are dropped. Sorting upwards puts the
  // largest loss first: -500 comes before -20.
  const fallen = accountsBy('group', accountsOf(scope))
    .map(({name, accounts}): DiagnoseNode => ({
      name,
      ...changeOf(accounts),
      child: accounts.filter(({today, yesterday}) => today + yesterday > 0).map(accountNode),
    }))
    .filter(({diff}) => diff < 0)
    .toSorted((one, other) => one.diff - other.diff);
  return {group_list: fallen};
});

/**
 * An account may have no company; its company and group fields are then undefined.
 */
const ownersOf = ({company, ownerId}: Account): Owners => ({
  company_name: company?.name,
  company_id: company?.id,
  group_name: company?.group,
  sales_name: findPerson(ownerId)?.name,
  sales_id: ownerId,
});

/** Refuses accounts of salespeople whom the caller may not see. */
function visible(call: Call, account: Account | undefined): Account {
  // This has to come first, as the check of the owner needs an account.
  if (!account) throw new Refusal(404, '账户或计划不存在');
  checkView(call, {sales_id: account.ownerId});
  return account;
}

const account = (call: Call): AccountDiagnoseResult => {
  // Without an `adv_id` the search is for 'none'; when nothing is found, `[0]` is undefined and
  // `visible` answers with 404.
  const found = visible(call, accountsIn({account: call.body?.adv_id ?? 'none'})[0]);
  const {cost, ratio} = costsAt(call.world.now()).soFar([found]);
  // An unchanged cost, with a ratio of 0, counts as steady.
  const hasFallen = ratio < 0;
  // Of the three figures only the cost is worked out from the account; conversion rate and clicks
  // are the same for every account.
  return {
    ...ownersOf(found),
    conclusions: [hasFallen ? '消耗较昨日同时段下降，请关注计划预算与出价' : '消耗平稳'],
    need_focus_tag: hasFallen ? ['消耗'] : [],
    adv_data: [
      {key: 'cost', type_key: 1, text: '消耗', data: cost, format_type: 3, ratio},
      {key: 'cvr', type_key: 1, text: '转化率', data: 0.1234, format_type: 14, ratio: 0},
      {key: 'click', type_key: 2, text: '点击', data: 12_345, format_type: 11, ratio: 5},
    ],
  };
};

const plan = (call: Call): PlanDiagnoseResult => {
  // Both ids are compared as strings, so it makes no difference whether the request sends a number
  // or a text.
  const found = adPlans.find(({id}) => String(id) === String(call.body?.ad_id));
  // A plan is seen by whoever may see its account. An unknown plan has no account and ends here
  // with 404, so `found` exists from here on.
  const owner = visible(call, found?.account);
  const {today, yesterday} = costsAt(call.world.now());
  // A plan that has cost nothing today is shown as one with a used-up budget, and the conclusions,
  // log, funnel and forecast all follow this flag. It also tells the compiler that `found` is set
  // where `found.yesterday` is read.
  const isSpent = found?.today === 0;
  return {
    ...ownersOf(owner),
    account_name: owner.name,
    account_id: owner.id,
    ad_status: isSpent ? ['预算已用完'] : [],
    conclusions: isSpent
      ? [
          {
            type_name: '预算',
            status_code: 1,
            status_name: '异常',
            summary: '预算已用完，计划停止投放',
            details: ['建议提高计划日预算'],
          },
        ]
      : [{type_name: '预算', status_code: 2, status_name: '正常', summary: '', details: []}],
    op_log: isSpent ? [{key: '修改预算', text: '日预算由 400,000 调整为 200,000'}] : [],
    op_log_start_time: addDays(today, -6),
    op_log_end_time: today,
    funnel_steps: isSpent ? [{text: '召回', ratio: 45.5, data: 60}] : [],
    funnel_steps_start_time: yesterday,
    funnel_steps_end_time: today,
    predict_data: isSpent ? [{text: '预估消耗', data: found.yesterday, format_type: 3}] : [],
  };
};

export const diagnosis: Backend['routes'] = {
  'POST /diagnose/groups': groups,
  'POST /diagnose/account': strict({adv_id: anyAccount}, account),
  'POST /diagnose/plan': strict({ad_id: adPlan}, plan),
};
