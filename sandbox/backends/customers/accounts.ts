import type {BizLineEntry, CrmRiskCheckResult, customerApi} from '../../../apps/crm/api/customers';
import {
  type Answer,
  type AnswerTo,
  type Call,
  type Kind,
  Mistake,
  needing,
  Refusal,
  strict,
} from '../../backend';
import {customer as anyCustomer, seenCustomer} from '../../kinds/business';
import type {World} from '../../world';
import {accountsOfLine, businessLines} from '../../world/businessLines';
import {customerOf} from './list';

/** The company whose former accounts have broken the rules. */
const RISKY = 60102;
const HESSEL = 10089;
/** The only line with a check of former accounts. */
const AD_LINE = 0;

const businessLine = businessLines.map(({id}) => id);
/** The checks that have found a risk. */
const risksIn = (world: World) => world.keep('account risks', () => new Set<string>());
const foundRisk: Kind = (key, {world}) => risksIn(world).has(key);
/** The customers whose former accounts were checked. */
const checkedIn = (world: World) => world.keep('checked customers', () => new Set<number>());

/** A link for opening accounts is for approved customers, in the lines that have one. */
function demandLink(call: Call) {
  const {id, status} = customerOf(call);
  const line = Number(call.body.biz_line);
  if (status !== '审批通过') throw new Refusal(400, '客户尚未审批通过，暂不能开户');
  if (line === HESSEL) throw new Mistake('There is no link to be offered');
  if (line === AD_LINE && !checkedIn(call.world).has(id)) throw new Mistake('The risk was not checked');
}

export const accounts: Readonly<Record<string, Answer>> = {
  'POST /customer/detail/biz_lines/': strict({customer_id: anyCustomer}, call => {
    const customer = customerOf(call);
    return businessLines.map(({id, name}): BizLineEntry => ({
      biz_line: id,
      biz_line_name: name,
      account_count: accountsOfLine(customer, id).length,
      register_url_auth: id !== HESSEL,
    }));
  }),
  'POST /account/register_url/': strict(
    {customer_id: seenCustomer, biz_line: businessLine},
    needing(['biz_line'], (call): AnswerTo<typeof customerApi.getAccountRegisterUrl> => {
      demandLink(call);
      return {
        url: `https://ad.pellumo.example/register?customer=${customerOf(call).id}&line=${call.body.biz_line}`,
      };
    }),
  ),
  'POST /account/risk_check/': strict(
    {customer_id: seenCustomer, biz_line: businessLine, caller_id: [4]},
    (call): CrmRiskCheckResult => {
      const {id, company} = customerOf(call);
      const isRisky = id === RISKY && Number(call.body.biz_line) === AD_LINE;
      checkedIn(call.world).add(id);
      const key = `risk-${id}`;
      if (isRisky) risksIn(call.world).add(key);
      return {is_reject: isRisky, unique_key: key, company_id: company?.id};
    },
  ),
  'POST /account/risk_report/': strict(
    {unique_key: foundRisk, result: [1, 2]},
    needing(['unique_key', 'result'], () => undefined),
  ),
};
