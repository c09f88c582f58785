import type {Id} from '@library/core/id';
import type {LevelOption, TwoLevelChoice} from '@library/shared/pickers';
import type {BusinessCard} from '../api';

/** What a proposal says of the employee who sends it. */
export type ProposalAdviser = Pick<BusinessCard, 'employeeName' | 'position' | 'company' | 'email'> & {
  peopleAvatar: string;
};

/** A group of industries, and the one of them that a proposal is for. */
export type ProposalIndustry = TwoLevelChoice<Id>;
/** What the customer wants of his ads. */
export type PromotePurpose = LevelOption<Id>;

/** What a proposal is made from, beside the company's name. */
export type ProposalChoice = {industryValue: ProposalIndustry; promotePurpose: PromotePurpose};

/** The same as the back end asks for it. */
export type ProposalCodes = {industry1: Id; industry2: Id; purpose: Id};

/** A proposal that the employee has made, and who reads it. */
export type ProposalRecord = {
  title: string;
  companyName: string;
  industryId1: Id;
  industryName1: string;
  industryId2: Id;
  industryName2: string;
  purposeId: Id;
  purposeName: string;
  /** How many people have read it, how often, and for how many seconds together. */
  clueCount?: number | null;
  readTimes?: number | null;
  duration?: number | null;
  /** Its readers of the last seven days. */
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

/** A link may have left some of it out. */
export const codesOf = ({industryValue, promotePurpose}: Partial<ProposalChoice>): ProposalCodes => ({
  industry1: industryValue?.[0]?.id ?? '',
  industry2: industryValue?.[1]?.id ?? '',
  purpose: promotePurpose?.id ?? '',
});

/** An employee has one proposal for a company, an industry and a purpose. */
export const keyOf = (one: ProposalRecord) =>
  [one.companyName, one.industryId1, one.industryId2, one.purposeId].join('|');

/** Many readers together may need more than a day. */
export function readingTime(duration?: number | null): string {
  const seconds = Math.floor(Number(duration) || 0);
  return `${Math.floor(seconds / 3600)}时${Math.floor(seconds / 60) % 60}分${seconds % 60}秒`;
}

/** Without emoji, and whatever else begins at D000: the back end keeps none of it. */
export const cleanCompanyName = (typed: string) => typed.replace(/[\uD000-\uDFFF]/g, '');
