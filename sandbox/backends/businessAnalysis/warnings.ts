/*
 * Lists warnings about a salesperson's accounts and lets the person silence a type of warning
 * until a given time. The warnings are worked out anew for each request from balances and costs;
 * only the end times of the silence are kept, in a map in the world that both routes share under
 * one name.
 */
import type {WarningIndexItem} from '../../../apps/ostrel_biz_app/api/warnings';
import {type Backend, strict} from '../../backend';
import {milliseconds} from '../../kinds/values';
import {type Account, accountsIn, isActive} from '../../world/accounts';
import {balanceOf} from '../../world/businessLines';
import {costsAt} from '../../world/costs';
import type {Person} from '../../world/people';

const types = {balance: '余额预警', cost: '消耗预警', audit: '审核预警'};

const MOST = 8;
const PERCENT = 3;

const isEmpty = (account: Account) => balanceOf(account).all === 0;

/** The type and text of an account's warning. Of the accounts without cost, every other one has papers to renew. */
function reasonFor(account: Account, at: number, change: number): [type: keyof typeof types, text: string] {
  // The order of the checks matters: an empty balance outranks a change in cost, and that outranks
  // the papers. `at` is the place in the sorted and shortened list.
  if (isEmpty(account)) return ['balance', '账户余额不足，请提醒客户充值'];
  if (change !== 0) return ['cost', '今日消耗较昨日同期变化'];
  if (isActive(account) || at % 2) return ['audit', '资质即将到期，请尽快更新'];
  return ['cost', '近7日没有消耗'];
}

/** A warning for each account of the salesperson: empty accounts first, then those with costs. */
function warningsOf(person: Person, now: number) {
  const own = accountsIn({owner: person.id});
  const urgency = (account: Account) => (isEmpty(account) ? 0 : isActive(account) ? 1 : 2);
  // Sorting comes before the cut, so the most urgent accounts fill the eight places. Accounts of
  // equal urgency keep their order.
  return own
    .toSorted((one, other) => urgency(one) - urgency(other))
    .slice(0, MOST)
    .map((account, at): WarningIndexItem => {
      // The ratio becomes a fraction, 25 turning into 0.25. Empty accounts get 0 without a look at
      // their costs.
      const change = isEmpty(account) ? 0 : costsAt(now).soFar([account]).ratio / 100;
      const [type, text] = reasonFor(account, at, change);
      return {
        businessCode: type,
        businessName: types[type],
        warningContent: text,
        warningCode: `W${account.id}`,
        warningTitle: account.name,
        warningIndexValue: change,
        warningIndexValueType: PERCENT,
        warningIndexValueDirection: change > 0 ? 1 : 2,
        mobileJumpUrl:
          type === 'audit'
            ? undefined
            : `pordex3711://micro_app/open?app=crm&page=CustomerDetail&customer_id=${account.customer.id}`,
      };
    });
}

/**
 * Keys join the person's id and the type of warning; values are end times in milliseconds.
 */
type Ignored = Map<string, number>;

export const warnings: Backend['routes'] = {
  'POST /warning/list': strict({}, ({person, world}) => {
    const ignored = world.keep<Ignored>('ignoredWarnings', () => new Map());
    // The filter runs after the cut, so silencing a type shortens the list and brings in no
    // further accounts. A missing entry counts as 0, which is long past.
    return warningsOf(person, world.now()).filter(
      ({businessCode}) => (ignored.get(`${person.id} ${businessCode}`) ?? 0) < world.now(),
    );
  }),
  'POST /warning/ignore': strict(
    {blockEndTime: milliseconds, businessCode: Object.keys(types)},
    ({person, world, body}) => {
      const ignored = world.keep<Ignored>('ignoredWarnings', () => new Map());
      // Ignoring a type again replaces its earlier end time.
      for (const code of body.businessCode) ignored.set(`${person.id} ${code}`, body.blockEndTime);
      return null;
    },
  ),
};
