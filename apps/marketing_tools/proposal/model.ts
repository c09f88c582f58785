import type {Id} from '@library/core/id';
import type {LevelOption, TwoLevelChoice} from '@library/shared/pickers';
import type {BusinessCard} from '../api';

/** The employee who sends a proposal, as it shows him. */
export type ProposalAdviser = Pick<BusinessCard, 'employeeName' | 'position' | 'company' | 'email'> & {
  peopleAvatar: string;
};

/** The industry that a proposal is for, with its group. */
export type ProposalIndustry = TwoLevelChoice<Id>;
/** The purpose of the customer's ads. */
export type PromotePurpose = LevelOption<Id>;

/** The choices from which a proposal is made, in addition to the company's name. */
export type ProposalChoice = {industryValue: ProposalIndustry; promotePurpose: PromotePurpose};

/** The same choices as fields of a request. */
export type ProposalCodes = {industry1: Id; industry2: Id; purpose: Id};

/** A proposal in the employee's list, with its readers. */
export type ProposalRecord = {
  title: string;
  companyName: string;
  industryId1: Id;
  industryName1: string;
  industryId2: Id;
  industryName2: string;
  purposeId: Id;
  purposeName: string;
  /** The number of readers, the number of readings, and the seconds of all readings. */
  clueCount?: number | null;
  readTimes?: number | null;
  duration?: number | null;
  /** The readers of the last seven days. */
  recentClues?: readonly ProposalReader[] | null;
};

export type ProposalReader = {clueId: Id; nickName?: string; avatar?: string};

export const choiceOf = (one: ProposalRecord): ProposalChoice => ({
  industryValue: [
    {name: one.industryName1, id: one.industryId1},
    {name: one.industryName2, id: one.industryId2},
  ],
  promotePurpose: {id: one.purposeId, name: one.purposeName},
});

/** A link may lack some of the choices. */
export const codesOf = ({industryValue, promotePurpose}: Partial<ProposalChoice>): ProposalCodes => ({
  industry1: industryValue?.[0]?.id ?? '',
  industry2: industryValue?.[1]?.id ?? '',
  purpose: promotePurpose?.id ?? '',
});

/** The key of a proposal: an employee has only one for a company, an industry and a purpose. */
export const keyOf = (one: ProposalRecord) =>
  [one.companyName, one.industryId1, one.industryId2, one.purposeId].join('|');

/** Not written as a time of day, since many readers together may take longer than a day. */
export function readingTime(duration?: number | null): string {
  const seconds = Math.floor(Number(duration) || 0);
  return `${Math.floor(seconds / 3600)}时${Math.floor(seconds / 60) % 60}分${seconds % 60}秒`;
}

/** Removes emoji and all other characters from D000 on, which the back end doesn't store. */
export const cleanCompanyName = (typed: string) => typed.replace(/[\uD000-\uDFFF]/g, '');
