import {type Answer, strict} from '../../backend';
import {accountsOfLine, businessLines} from '../../world/businessLines';
import {customerOf} from './list';

/** The company whose former accounts have broken the rules. */
const RISKY = 60102;
const HESSEL = 10089;

export const accounts: Readonly<Record<string, Answer>> = {
  'POST /customer/detail/biz_lines/': strict({customer_id: 'any'}, call => {
    const customer = customerOf(call);
    return businessLines.map(({id, name}) => ({
      biz_line: id,
      biz_line_name: name,
      account_count: accountsOfLine(customer, id).length,
      register_url_auth: id !== HESSEL,
    }));
  }),
  'POST /account/register_url/': strict({customer_id: 'any', biz_line: 'any'}, call => ({
    url: `https://ad.pellumo.example/register?customer=${customerOf(call).id}&line=${call.body.biz_line}`,
  })),
  'POST /account/risk_check/': strict({customer_id: 'any', biz_line: 'any', caller_id: [4]}, call => {
    const {id, company} = customerOf(call);
    const isRisky = id === RISKY && Number(call.body.biz_line) === 0;
    return {is_reject: isRisky, unique_key: `risk-${id}`, company_id: company?.id};
  }),
  'POST /account/risk_report/': strict({unique_key: 'any', result: [1, 2]}, () => undefined),
};
