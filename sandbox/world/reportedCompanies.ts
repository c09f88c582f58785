import type {RefusalData} from '../../apps/crm/api/backends';
import {companies, number} from './companies';

/** The result of reporting a company. There is a company for each. */
export type ReportOutcome =
  | {kind: 'clean'}
  /** The customer exists already. */
  | {kind: 'duplicate'; customer: number}
  /** The check refuses the company without a reason. */
  | {kind: 'rejected'}
  /** The save is refused. */
  | {kind: 'refused'; code: number; text: string; data?: RefusalData};

export type RegisteredCompany = {
  name: string;
  certificate: string;
  outcome: ReportOutcome;
};

const clean: ReportOutcome = {kind: 'clean'};

const outcomes: Readonly<Record<string, ReportOutcome>> = {
  晨曦护肤: clean,
  晨曦日用: {kind: 'duplicate', customer: 60001},
  晨曦礼品: {kind: 'rejected'},
  晨曦家电: {kind: 'refused', code: 7074, text: '企业信息与工商登记不一致'},
  晨曦食品: {
    kind: 'refused',
    code: 7076,
    text: '命中冲突规则',
    data: {judge_messages: ['集团已有归属', '', '行业不符']},
  },
  晨曦贸易: {
    kind: 'refused',
    code: 7080,
    text: '命中制裁合规风险限制',
    data: {appeal_url: `{pages}/channel?name=${encodeURIComponent('合规申诉申请')}`},
  },
};

export const certificateOf = (id: number) => `91310115MA1K${number(id % 1_000_000, 6)}`;

/** The companies that the registry knows by name. */
export const registeredCompanies: readonly RegisteredCompany[] = [
  ...Object.entries(outcomes).map(([name, outcome], at) => ({
    name,
    certificate: certificateOf(408_101 + at),
    outcome,
  })),
  ...companies.slice(0, 6).map(({id, name}) => ({name, certificate: certificateOf(id), outcome: clean})),
];

export const findRegistered = (name: unknown) => registeredCompanies.find(company => company.name === name);
