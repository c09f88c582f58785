import type {Kind} from '../backend';
import {accountsFor} from '../backends/channel/scope';
import {accountsBy, type Dimension} from '../world/accounts';
import {agencyAccounts, agencyPlans} from '../world/agency';
import {agents} from '../world/agents';
import {industries} from '../world/industries';
import {isOneOf} from './business';
import {day} from './values';

const among =
  (part: 'id' | 'name') =>
  (dimension: Dimension): Kind =>
  (wanted, call) =>
    accountsBy(dimension, accountsFor(call)).some(set => String(set[part]) === String(wanted));

/** The id of one of the agents, customers … in the department or of the salesperson that the request names. */
export const inScope = among('id');
/** The same by name. */
export const namedInScope = among('name');

/** The first day of a period whose last one another field names. It may be empty: this month up to yesterday. */
export const dayUntil =
  (lastField: string): Kind =>
  (value, call, beside) =>
    day(value, call, beside) && Date.parse(value) - Date.parse(beside[lastField]) <= 24 * 3_600_000;

export const industry: Kind = code => industries.some(one => String(one.code) === String(code));
/** An industry below one, or below the one that another field names. */
export const secondIndustry =
  (firstField?: string): Kind =>
  (code, _call, beside) =>
    industries.some(
      ({code: first, children}) =>
        (!firstField || String(first) === String(beside[firstField])) &&
        children.some(one => String(one.code) === String(code)),
    );

/** What agencies look after. Whose it is, the answers check: a link may lead to somebody else's. */
const ofAgencies = agents.flatMap(({id}) => agencyAccounts(id));
export const agencyCustomer: Kind = id =>
  isOneOf(
    ofAgencies.map(({company}) => company),
    id,
  );
export const agencyAccount: Kind = (id, _call, {companyId}) =>
  ofAgencies.some(
    one => one.id === String(id) && (!companyId || String(one.company.id) === String(companyId)),
  );
export const agencyPlan: Kind = (id, {world}) =>
  agents.some(agent => isOneOf(agencyPlans(world, agent.id), id));
