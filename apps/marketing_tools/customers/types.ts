import type {Id} from '@library/core/id';

/** A customer's phone number, with its sources: "自建" was entered by an employee. */
export type ContactInfo = {phone: string; phoneTags?: readonly string[]};

/** A visitor of shared content who may become a customer. Codes of industries and places are 0 if they aren't set. */
export type ToolkitClue = {
  clueId: Id;
  clueName?: string;
  clueAvatar?: string;
  /** 1 male, 2 female. */
  clueGender?: number;
  clueRegion?: string;
  clueChannelType?: number;
  /** 2: the clue has become an opportunity. */
  clueStatus?: number;
  /** The employee to whom it belongs: `SELF_TRACKING_CLUE` and the others. */
  clueBelongingStatus?: number;
  /** Whether it is the default clue of its opportunity. */
  isDefault?: boolean;
  companyName?: string;
  companyAddress?: string;
  firstIndustryId?: number;
  firstIndustryName?: string;
  secondIndustryId?: number;
  secondIndustryName?: string;
  provinceId?: number;
  provinceName?: string;
  cityId?: number;
  cityName?: string;
  customerName?: string;
  position?: string;
  /** 1 male, 2 female. */
  customerGender?: number;
  customerIdentityName?: string;
  email?: string;
  wechatNumber?: string;
  remark?: string;
  phone?: string;
  contactId?: number;
  clueContactInfos?: readonly ContactInfo[];
  /** Only lists of clues have the following fields. */
  createTime?: number;
  latestTime?: number;
  visitCount?: number;
  tags?: readonly string[];
};

/** The fields that an employee can change. All of them are replaced. */
export type ClueUpdate = Pick<
  ToolkitClue,
  | 'companyAddress'
  | 'companyName'
  | 'position'
  | 'customerName'
  | 'email'
  | 'remark'
  | 'wechatNumber'
  | 'phone'
  | 'contactId'
  | 'customerGender'
  | 'clueContactInfos'
  | 'cityId'
  | 'provinceId'
  | 'firstIndustryId'
  | 'secondIndustryId'
> & {
  clueId: Id;
  /** Whether to check the company's name: a new one may belong to an opportunity of another employee. */
  checkName: boolean;
  /** 1 an ordinary change, 2 only this clue, 3 all clues of its opportunity. */
  updateStrategy: number;
  /** The key of an identity. Without it the customer keeps his. */
  customerIdentity?: Id;
};

/** A clue after a save, with the last strategy, and the code of the last refusal before it. */
export type SavedClue = ToolkitClue & {updateStrategy: number; errorCode: number};

export type CustomerIdentity = {key: Id; value: string};

/** A company that an employee works on, made from clues. */
export type ToolkitOpportunity = {
  opportunityId: Id;
  companyName?: string;
  companyAddress?: string;
  /** In lists the industries, and the place, are one text each. */
  industryName?: string;
  region?: string;
  firstIndustryName?: string;
  secondIndustryName?: string;
  provinceName?: string;
  cityName?: string;
  /** The time of the customer's latest visit. */
  latestTime?: number;
  wechatNumber?: string;
  phone?: string;
  clueContactInfos?: readonly ContactInfo[];
};

/** The clue or opportunity whose tracks and follow-ups are asked for. */
export type Customer = {clueId: Id} | {opportunityId: Id};

/** An employee's follow-up of a customer. */
export type TrackingLog = {
  id?: Id;
  clueId: Id;
  clueName?: string;
  clueAvatar?: string;
  employeeName?: string;
  content?: string;
  createTime?: number;
};

export type CustomerIndustry = {
  industryName: string;
  industryCode: number;
  children?: readonly CustomerIndustry[];
};
export type Place = {name: string; code: number; children?: readonly Place[]};
