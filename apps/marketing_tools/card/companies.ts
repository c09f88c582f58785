import {API_HOST_PROD_SWITCH} from '@library/common/config';
import {isRecord} from '@library/core/isRecord';
import {onUserReset} from '@library/core/userReset';
import {oncePerUser} from '@library/shared/data';
import {call, listOf} from '@library/shared/http';
import {useEffect, useSyncExternalStore} from 'react';
import type {ImageURISource} from 'react-native';
import {colors} from 'vantel';
import {API, type CompanyRecord} from '../api';
import {settings} from '../settings';
import {isExternal} from './model';
import {draw} from './picture';
import type {LogoVariant} from './themes';

/** A company whose employees have cards. */
export type CompanyInfo = Pick<
  CompanyRecord,
  'companyName' | 'companyUrl' | 'companyUrlTitle' | 'shareTemplateId' | 'businessCardShareText'
> & {
  /** Stands beside the company's name. */
  companyLogoImgSource: ImageURISource;
  /** For cards with a light background. */
  defaultCompanyLogoImgSource: ImageURISource;
  whiteCompanyLogoImgSource: ImageURISource;
};

const lettering = (color: string) =>
  draw(
    102,
    28,
    `<text x="51" y="14" dy=".35em" text-anchor="middle" font-family="sans-serif" font-size="24" font-weight="700" fill="${color}">Veltrane</text>`,
  );

const defaultCompanyInfo: CompanyInfo = {
  companyName: settings.companyName,
  companyUrl: settings.officialSite,
  companyUrlTitle: 'Veltrane官网',
  companyLogoImgSource: draw(
    24,
    24,
    '<rect width="24" height="24" rx="6" fill="#4C2FFB"/><path d="M6 7l6 11 6-11" fill="none" stroke="#fff" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"/>',
  ),
  defaultCompanyLogoImgSource: lettering(colors.primary_6),
  whiteCompanyLogoImgSource: lettering(colors.white),
  shareTemplateId: API_HOST_PROD_SWITCH ? 2511 : 517,
  businessCardShareText: '长按识别二维码 收下名片',
};

const companyOf = (one: CompanyRecord): CompanyInfo => ({
  ...one,
  companyLogoImgSource: {uri: one.companyLogo},
  defaultCompanyLogoImgSource: {uri: one.defaultCompanyLogo},
  whiteCompanyLogoImgSource: {uri: one.whiteCompanyLogo},
});

let companyMap: ReadonlyMap<number, CompanyInfo> = new Map();
let currentCompanyInfo = defaultCompanyInfo;
const drawings = new Set<() => void>();

onUserReset(() => {
  currentCompanyInfo = defaultCompanyInfo;
});

/**
 * The companies of cards. Until their list is loaded, and for a company that it lacks, the brand's own company is used.
 */
export const companyRegistry = {
  /** Without a type it gives the company that was asked for last. */
  getInfo(businessType?: number): CompanyInfo {
    if (businessType) currentCompanyInfo = companyMap.get(businessType) ?? defaultCompanyInfo;
    return currentCompanyInfo;
  },
  has: (businessType?: number) => businessType !== undefined && companyMap.has(businessType),
  setInfo(companies?: readonly CompanyRecord[] | null) {
    companyMap = new Map(
      listOf<CompanyRecord>(companies)
        .filter(isRecord)
        .map(one => [one.businessType, companyOf(one)]),
    );
    for (const redraw of drawings) redraw();
  },
};

const companies = oncePerUser(async () => companyRegistry.setInfo(await call(API.getCompanyList)));

/**
 * Loads the companies once for each user, as a sign-out calls off the request that is under way. If it fails, the
 * brand's own company is used.
 */
export const loadCompanies = () => companies().catch(error => console.log('getCompanyList error', error));

/** For pages with cards: the first one that opens loads the companies. */
export const useCompanies = () => useEffect(() => void loadCompanies(), []);

const listen = (redraw: () => void) => {
  drawings.add(redraw);
  return () => void drawings.delete(redraw);
};

export function useCompany(businessType?: number): CompanyInfo {
  useSyncExternalStore(listen, () => companyMap);
  return companyRegistry.getInfo(businessType);
}

/** No logo for the employee of an agent whose company isn't in the list: the brand's logo would be wrong. */
export function getCardLogo(
  employee: {employeeType?: number | string | undefined; businessType?: number | undefined},
  variant: LogoVariant,
  company: CompanyInfo,
): ImageURISource | undefined {
  if (isExternal(employee) && !companyRegistry.has(employee.businessType)) return undefined;
  return variant === 'white' ? company.whiteCompanyLogoImgSource : company.defaultCompanyLogoImgSource;
}
