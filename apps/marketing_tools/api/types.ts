import type {Id} from '@library/core/id';
import type {AdCase} from '../cases/model';

export type CaseCategory = NonNullable<AdCase['caseCategory']>;

/** A trade of the ad database, with those that belong to it. */
export type IndustryNode = {label: string; value: Id; children?: readonly IndustryNode[]};

/** An employee's card. Pictures are ids of files. */
export type BusinessCard = {
  employeeId?: number;
  employeeName?: string;
  position?: string;
  company?: string;
  mobilePhone?: string;
  email?: string;
  weixinNo?: string;
  weixinQrCode?: string;
  profilePicture?: string;
  /** Of who works for an agent, as long as he has given no picture: its address. */
  avatarUrl?: string;
  employeeType?: number;
  /** How the card looks: "STYLE_ONE" unless it says otherwise. */
  businessCardType?: string;
  /** "1年" … "10年", "10年+". */
  workingYears?: string;
  /** The company whose card it is. */
  businessType?: number;
};

/** What an employee says of himself. Lines end in "<br/>", here and in the company's. */
export type CardIntroduction = {introDesc?: string};

/** Begins with the company's banner. */
export type CompanyIntroduction = {introPictures?: readonly string[]; introDesc?: string};

export type CompanyBizIntroduction = {introPictures?: readonly string[]};

/** A company whose employees have cards. Logos are addresses. */
export type CompanyRecord = {
  businessType: number;
  companyName: string;
  companyUrl: string;
  /** Of the page that shows the site. */
  companyUrlTitle: string;
  companyLogo: string;
  defaultCompanyLogo: string;
  whiteCompanyLogo: string;
  /** By which the poster of a card is drawn. */
  shareTemplateId: number;
  /** Beside the code on that poster. */
  businessCardShareText: string;
};

/** Has a picture drawn from a template, whose slots are named "d" and five digits. */
export type CoverImageRequest = {
  templateId: number;
  dynamicParams: Readonly<Record<string, string>>;
  format?: string;
};

/** What an employee shares, in which form and where to: codes of `shareConstants`. */
export type ShareReportPayload = {
  employeeId: Id;
  sourceType: number;
  sourceForm: number;
  /** 0 for his own card. */
  sourceId: Id;
  target: number;
};

/** Shares and views, today and in all. */
export type DashboardCounts = {
  shareCount?: number;
  viewCount?: number;
  totalShareCount?: number;
  totalViewCount?: number;
};
