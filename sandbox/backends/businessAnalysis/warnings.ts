import type {Backend} from '../../backend';
import {accountsIn, isActive} from '../../world/accounts';
import {costsAt} from '../../world/costs';
import type {Person} from '../../world/people';

const types = [
  {businessCode: 'balance', businessName: '余额预警', text: '账户余额不足，请提醒客户充值'},
  {businessCode: 'cost', businessName: '消耗预警', text: '近7日没有消耗'},
  {businessCode: 'audit', businessName: '审核预警', text: '资质即将到期，请尽快更新'},
] as const;

const MOST = 8;
const PERCENT = 3;

/** One for each account of the salesperson: those without cost, and the change of the one that spends. */
function warningsOf(person: Person, now: number) {
  const own = accountsIn({owner: person.id});
  const idle = own.filter(account => !isActive(account));
  const [first, ...others] = idle;
  return [first, ...own.filter(isActive), ...others]
    .filter(account => account !== undefined)
    .slice(0, MOST)
    .map((account, at) => {
      const {text, ...type} = types[at % types.length] ?? types[0];
      const change = isActive(account) ? costsAt(now).soFar([account]).ratio / 100 : 0;
      return {
        ...type,
        warningCode: `W${account.id}`,
        warningTitle: account.name,
        warningContent: change === 0 ? text : '今日消耗较昨日同期变化',
        warningIndexValue: change,
        warningIndexValueType: PERCENT,
        warningIndexValueDirection: change > 0 ? 1 : 2,
        ...(type.businessCode !== 'audit' && {
          mobileJumpUrl: `pordex3711://micro_app/open?app=crm&page=CustomerDetail&customer_id=${account.customer.id}`,
        }),
      };
    });
}

type Ignored = Map<string, number>;

export const warnings: Backend['routes'] = {
  'POST /warning/list': ({person, world}) => {
    const ignored = world.keep<Ignored>('ignoredWarnings', () => new Map());
    return warningsOf(person, world.now()).filter(
      ({businessCode}) => (ignored.get(`${person.id} ${businessCode}`) ?? 0) < world.now(),
    );
  },
  'POST /warning/ignore': ({person, world, body}) => {
    const ignored = world.keep<Ignored>('ignoredWarnings', () => new Map());
    for (const code of body.businessCode) ignored.set(`${person.id} ${code}`, body.blockEndTime);
    return null;
  },
};
