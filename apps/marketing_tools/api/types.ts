import type {Id} from '@library/core/id';
import type {AdCase} from '../cases/model';

export type CaseCategory = NonNullable<AdCase['caseCategory']>;

/** An industry of the ad database, with those below it. */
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
  /** The address of the picture, for an employee of an agent who hasn't uploaded one. */
  avatarUrl?: string;
  employeeType?: number;
  /** The card's theme: "STYLE_ONE" by default. */
  businessCardType?: string;
  /** "1年" … "10年", "10年+". */
  workingYears?: string;
  /** The company of the card. */
  businessType?: number;
};

/** An employee's introduction. Lines end in "<br/>", as in that of the company. */
export type CardIntroduction = {introDesc?: string};

/** The first picture is the company's banner. */
export type CompanyIntroduction = {introPictures?: readonly string[]; introDesc?: string};

export type CompanyBizIntroduction = {introPictures?: readonly string[]};

/** A company whose employees have cards. Logos are addresses. */
export type CompanyRecord = {
  businessType: number;
  companyName: string;
  companyUrl: string;
  /** The title of the page that shows the company's site. */
  companyUrlTitle: string;
  companyLogo: string;
  defaultCompanyLogo: string;
  whiteCompanyLogo: string;
  /** The template for the poster of a card. */
  shareTemplateId: number;
  /** Stands beside the code on that poster. */
  businessCardShareText: string;
};

/** Asks the server to draw a picture from a template, whose slots are named "d" and five digits. */
export type CoverImageRequest = {
  templateId: number;
  dynamicParams: Readonly<Record<string, string>>;
  format?: string;
};

/** A share: its employee, content, form and target, as codes of `shareConstants`. */
export type ShareReportPayload = {
  employeeId: Id;
  sourceType: number;
  sourceForm: number;
  /** 0 for the employee's own card. */
  sourceId: Id;
  target: number;
};

/** Numbers of shares and views, today and in all. */
export type DashboardCounts = {
  shareCount?: number;
  viewCount?: number;
  totalShareCount?: number;
  totalViewCount?: number;
};
