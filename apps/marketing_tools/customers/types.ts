import type {Id} from '@library/core/id';

/** A phone of a customer, with where it is known from: "自建" was entered by an employee. */
export type ContactInfo = {phone: string; phoneTags?: readonly string[]};

/** A visitor of what an employee shared, who became a lead. Codes of industries and places are 0 when unset. */
export type ToolkitClue = {
  clueId: Id;
  clueName?: string;
  clueAvatar?: string;
  /** 1 male, 2 female. */
  clueGender?: number;
  clueRegion?: string;
  clueChannelType?: number;
  /** 2: it has become an opportunity. */
  clueStatus?: number;
  /** Whose it is: `SELF_TRACKING_CLUE` and the others. */
  clueBelongingStatus?: number;
  /** Within an opportunity: the one that speaks for it. */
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
  /** Lists of clues tell these, too. */
  createTime?: number;
  latestTime?: number;
  visitCount?: number;
  tags?: readonly string[];
};

/** What an employee may write of a customer. All of it is replaced. */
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
  /** The company's name is new, and may belong to somebody's opportunity. */
  checkName: boolean;
  /** 1 an ordinary change, 2 for this clue alone, 3 for all of its opportunity. */
  updateStrategy: number;
  /** The key of one of the identities. Without it the customer keeps his. */
  customerIdentity?: Id;
};

/** A clue as it was saved, with how that came about: the last strategy, and the last refusal before it, if any. */
export type SavedClue = ToolkitClue & {updateStrategy: number; errorCode: number};

export type CustomerIdentity = {key: Id; value: string};

/** A company on which an employee works, made from clues. */
export type ToolkitOpportunity = {
  opportunityId: Id;
  companyName?: string;
  companyAddress?: string;
  /** In lists the industries and the place are a text each. */
  industryName?: string;
  region?: string;
  firstIndustryName?: string;
  secondIndustryName?: string;
  provinceName?: string;
  cityName?: string;
  /** The customer's latest visit. */
  latestTime?: number;
  wechatNumber?: string;
  phone?: string;
  clueContactInfos?: readonly ContactInfo[];
};

/** Of whom tracks and follow-ups are asked for. */
export type Customer = {clueId: Id} | {opportunityId: Id};

/** How an employee followed up a customer. */
export type TrackingLog = {
  id: Id;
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
