import {call, listIn} from '@library/shared/http';
import type {FoundRequest, SearchingParams} from '@library/shared/search/TwoStep';
import {useEffect, useEffectEvent, useState} from 'react';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme} from 'vantel';
import {askOpinion} from '../../askOpinion';
import {leadChanges} from '../../changes';
import {type LeadGroup, operations} from './api';
import {LeadCard} from './LeadCard';
import {LeadFilterBar} from './LeadFilterBar';
import {type LeadFilter, leadPages, noFilter, type Sought} from './loadLeads';
import {settings} from '../../settings';
import type {Sea} from './seas';
import {type Suggestion, SuggestionRow} from './SuggestionRow';

const brandOf = ({brandName = '', count}: LeadGroup): Suggestion => ({
  by: 'brandName',
  name: brandName,
  count,
});
const districtOf = ({businessDistrict = '', count}: LeadGroup): Suggestion => ({
  by: 'businessDistrictName',
  name: businessDistrict,
  count,
});

const {keyword, sea: inSea} = settings.leadSuggestionFields;
const QUIET = {quiet: true};
const groups = async (asked: Promise<unknown>): Promise<readonly LeadGroup[]> => {
  try {
    return listIn(await asked);
  } catch {
    return [];
  }
};

/** Suggests brands and business districts, and below them stores. Stores are suggested even if the others fail. */
const suggestions = (sea: Sea) => {
  const loadPage = leadPages(sea);
  return async ({searchValue, ...page}: FoundRequest) => {
    const isFirst = page.pageNumber === 1;
    const typed = {[keyword]: searchValue};
    const [brands, districts, {items, total = 0}] = await Promise.all([
      isFirst ? groups(call(operations.brands, {...typed, [inSea]: sea.brandType}, QUIET)) : [],
      isFirst ? groups(call(sea.districts, typed, QUIET)) : [],
      loadPage(noFilter, page, {by: 'poiName', name: searchValue}),
    ]);
    const stores = (items ?? []).map(({poiName}): Suggestion => ({by: 'poiName', name: poiName ?? ''}));
    return {items: [...brands.map(brandOf), ...districts.map(districtOf), ...stores], total};
  };
};

/** The leads that match a chosen suggestion or the typed keyword. */
const results = (sea: Sea) => {
  const loadPage = leadPages(sea);
  return ({searchValue, kind = 'keyword', ...page}: FoundRequest, filter: Partial<LeadFilter>) =>
    loadPage({...noFilter, ...filter}, page, {by: kind as Sought['by'], name: searchValue});
};

type FilterProps = {onChanged: (filter: LeadFilter) => void};

const filterOf = (sea: Sea) =>
  function SearchedFilter({onChanged}: FilterProps) {
    const [filter, setFilter] = useState(noFilter);
    const tell = useEffectEvent(onChanged);
    useEffect(() => tell(filter), [filter]);
    return <LeadFilterBar sea={sea} value={filter} onChange={setFilter} />;
  };

/** The search for leads in one of the seas. */
export const leadSearch = (sea: Sea): SearchingParams => ({
  storageKey: sea.key,
  placeholder: '请输入门店、品牌或商圈名称',
  onSearchingFetch: suggestions(sea),
  changes: leadChanges,
  renderSearchingItem: ({data, searchValue, navigateToSearched}) => (
    <SuggestionRow
      suggestion={data}
      word={searchValue}
      onPress={({by, name}) => navigateToSearched({searchValue: name, kind: by})}
    />
  ),
  onSearchedFetch: results(sea),
  renderSearchedItem: ({data, searchValue}) => <LeadCard sea={sea} lead={data} searchValue={searchValue} />,
  SearchedFilter: filterOf(sea),
  onFound: () => askOpinion(sea.survey),
  ...(!sea.isMine && {renderTips: ({apiResponse: {total}}) => total !== undefined && <Tip total={total} />}),
});

const Tip = ({total}: {total: number}) => <Text style={useTheme(tipLook).tip}>{`共找到${total}条线索`}</Text>;

const tipLook = (theme: Theme) =>
  StyleSheet.create({
    tip: {paddingHorizontal: 12, paddingVertical: 8, fontSize: 12, color: theme.color_text_placeholder},
  });
