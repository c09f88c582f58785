import type {CaseQuery} from '../../api';
import {type CaseFilterConfig, initialFilterConfig} from './config';
import {ALL, filterOptions} from './options';

export type CaseSearch = Omit<CaseQuery, 'page' | 'limit'>;

const isAll = (codes: readonly number[]) => codes.length === 1 && codes[0] === ALL;
const isChosen = (codes: readonly number[]) => codes.length > 0 && !isAll(codes);

const everyType = filterOptions.caseTypeSource.flatMap(({value}) => (value === ALL ? [] : value));

/** A province as a whole stands before its cities, but has no value for the back end. Without cities it has its own. */
function cityValues({name, value}: CaseFilterConfig['city']): readonly string[] {
  if (!name.includes('全部')) return value;
  const [whole = '', ...cities] = value;
  return cities.length > 0 ? cities : [whole.replace(/全部$/, '')];
}

/** What the filters of the library's page ask for. */
export function searchOf({city, biz, sort, filter}: CaseFilterConfig, keyword: string): CaseSearch {
  const {caseType, caseStyle, adLandingType, externalAction, precision} = filter;
  return {
    keyword,
    city: cityValues(city),
    industry: biz.value,
    order: sort.value,
    systemOriginList: isChosen(caseType) ? caseType : everyType,
    externalAction: isAll(externalAction) ? [] : externalAction,
    ...(isChosen(caseStyle) && {imageMode: caseStyle.join(',')}),
    ...(!isAll(adLandingType) && {landingType: adLandingType}),
    // Until the user moves it, it is the back end's affair.
    ...(precision !== initialFilterConfig.filter.precision && {precision}),
  };
}

/** The same for the page that has a single list. Its back end is told otherwise. */
export function singleListSearchOf({city, biz, sort, filter}: CaseFilterConfig, keyword: string): CaseSearch {
  const {caseType, caseStyle, adLandingType, externalAction, precision} = filter;
  return {
    keyword,
    city: [cityValues(city)],
    industry: biz.value,
    order: sort.value,
    precision,
    ...(isChosen(caseType) && {systemOrigin: caseType.join(',')}),
    ...(isChosen(caseStyle) && {imageMode: caseStyle.join(',')}),
    ...(isChosen(adLandingType) && {landingType: adLandingType}),
    ...(isChosen(externalAction) && {externalAction}),
  };
}
