import type {Kind} from '../backend';
import {mayView} from '../backends/scope';
import {accounts} from '../world/accounts';
import {agents} from '../world/agents';
import {companies, findCompany} from '../world/companies';
import {contactsOf} from '../world/contacts';
import {customersSeenBy, findCustomer} from '../world/customers';
import {findDepartment} from '../world/departments';
import {knownOpportunity, opportunitiesSeenBy} from '../world/opportunities';
import {findPerson} from '../world/people';

/** Tells whether a thing with this id is among these. */
export const isOneOf = (things: readonly {id: unknown}[], id: unknown) =>
  things.some(thing => String(thing.id) === String(id));

/** Anybody in the company, such as the receiver of a report. */
export const colleague: Kind = id => findPerson(id)?.kind === 'staff';
/** Somebody whose figures and records the signed-in person may see, himself included. */
export const seenPerson: Kind = (id, {person}) => !!findPerson(id) && mayView(person, {sales_id: id});
export const oneself: Kind = (id, {person}) => String(person.id) === String(id);
export const department: Kind = id => !!findDepartment(id);
export const seenDepartment: Kind = (id, {person}) => !!findDepartment(id) && mayView(person, {dept_id: id});

export const company: Kind = id => !!findCompany(id);
export const companyName: Kind = name => companies.some(one => one.name === name);
export const companyGroup: Kind = name => companies.some(({group}) => group === name);
export const customer: Kind = (id, {world}) => !!findCustomer(world, id);
/** A customer of the signed-in person or of somebody whom he leads. */
export const seenCustomer: Kind = (id, {world, person}) => isOneOf(customersSeenBy(world, person), id);
/** A person at the company that another field names: `contactId: contactOf('companyId')`. */
export const contactOf =
  (companyField: string): Kind =>
  (id, {world}, beside) =>
    contactsOf(world, beside[companyField]).some(({contactId}) => String(contactId) === String(id));
export const account: Kind = id => isOneOf(accounts, id);
export const agent: Kind = id => isOneOf(agents, id);

export const opportunity: Kind = (id, {world}) => !!knownOpportunity(world, id);
export const seenOpportunity: Kind = (id, {world, person}) =>
  knownOpportunity(world, id)?.isRemoved || isOneOf(opportunitiesSeenBy(world, person), id);
