import type {CaseQuery} from '../../api';
import {type CaseFilterConfig, initialFilterConfig} from './config';
import {ALL, filterOptions} from './options';

export type CaseSearch = Omit<CaseQuery, 'page' | 'limit'>;

const isAll = (codes: readonly number[]) => codes.length === 1 && codes[0] === ALL;
const isChosen = (codes: readonly number[]) => codes.length > 0 && !isAll(codes);

const everyType = filterOptions.caseTypeSource.flatMap(({value}) => (value === ALL ? [] : value));

/**
 * The values of the chosen cities. The whole province is the first of them, and isn't sent, unless it has no cities.
 */
function cityValues({name, value}: CaseFilterConfig['city']): readonly string[] {
  if (!name.includes('全部')) return value;
  const [whole = '', ...cities] = value;
  return cities.length > 0 ? cities : [whole.replace(/全部$/, '')];
}

/** The filters of the library's page as a search. */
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
    // Sent only if the user has changed it: otherwise the back end chooses the precision.
    ...(precision !== initialFilterConfig.filter.precision && {precision}),
  };
}

/** The same for `CaseHubList`, whose back end takes the fields in other forms. */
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
