import type {Id} from '@library/core/id';
import {customerApis, type KnownCompany, type RegisteredCompany} from '../../api';
import type {PotentialCustomerResult} from '../../opportunity/model';
import {modeOf} from './mode';

/** A company with all data from the register. */
export type CompleteCompany = RegisteredCompany & {
  company_name: string;
  certificate_type_id: Id;
  certificate_id: string;
};

export type Candidate =
  | {sourceType: 'register'; data: CompleteCompany}
  | {sourceType: 'search'; data: KnownCompany};

const isComplete = (company: RegisteredCompany): company is CompleteCompany =>
  Boolean(
    company.company_name &&
    company.certificate_type_id &&
    company.certificate_id &&
    company.certificate_registry?.city_id &&
    company.certificate_registry.province_id,
  );

export type Found = {candidates: readonly Candidate[]; failure?: unknown};

/** Searches a company in the register, and then among those that were searched for before. */
export async function findCompanies(name: string): Promise<Found> {
  let failure: unknown;
  try {
    const company = await customerApis.getOrvaneList({customer_name: name});
    if (isComplete(company)) return {candidates: [{sourceType: 'register', data: company}]};
  } catch (error) {
    failure = error;
  }
  try {
    const known = await customerApis.getTalvexList({company_name: name});
    return {candidates: known.map(data => ({sourceType: 'search', data})), failure};
  } catch (error) {
    return {candidates: [], failure: failure ?? error};
  }
}

export const isSameCandidate = (one: Candidate | undefined, other: Candidate): boolean => {
  if (one?.sourceType === 'register' && other.sourceType === 'register')
    return one.data.certificate_id === other.data.certificate_id;
  return (
    one?.sourceType === 'search' &&
    other.sourceType === 'search' &&
    one.data.company_id === other.data.company_id
  );
};

const SUSPECTED = 2;

/** Whether the CRM has a customer that may be the same company. */
export async function isSuspected({company_name, certificate_type_id, certificate_id}: CompleteCompany) {
  const {result} = await customerApis.talvexCheck({
    subject_type: 1,
    company_name,
    certificate_type: certificate_type_id,
    certificate_id,
  });
  return result === SUSPECTED;
}

const NOT_SUBMITTED = 1;

/** The potential customer that was created from this company although the answer was lost. */
export async function createdFrom({
  company_name,
}: Candidate['data']): Promise<PotentialCustomerResult | undefined> {
  const {categoryList} = modeOf(false);
  const filter = {statusList: [NOT_SUBMITTED], nameLike: company_name, categoryList};
  const {items} = await customerApis.getCustomerList({filter, pageNumber: 1, pageSize: 20});
  const created = items.find(({customerName}) => customerName === company_name);
  return (
    created && {
      customer_id: created.customerId,
      customer_name: created.customerName,
      company_id: created.companyId,
    }
  );
}
