import {BackendFailure, failureText, listOf} from '@library/common/http';
import {curVideoRef} from '@library/components/VideoPlayer';
import {usePagedRows} from '@library/shared/data';
import {StyleSheet, type ViewToken} from 'react-native';
import {colors, RefreshList, View} from 'vantel';
import type {LocalSearchTabProps} from '../results/types';
import {type AdCase, searchApi} from '../searchApi';
import {CantleCard} from './CantleCard';

const NOTHING_FOUND = '搜索结果为空，请更改索索关键词重试.';
/** The status of a refusal that comes with a text for the user. */
const EXPLAINED = -113;

const findCases = async (query: Parameters<typeof searchApi.cases>[0]) =>
  searchApi.cases(query).catch(error => {
    throw new BackendFailure('refused', error?.code === EXPLAINED ? failureText(error, '') : '');
  });

/** A video begins anew when the user scrolls back to it. */
function replay({changed: [first]}: {changed: ViewToken[]}) {
  const player = curVideoRef.get();
  if (first?.isViewable && player?.videoId === (first.item as AdCase).id) player.reset();
}

/** The ad cases that the keyword finds. */
export function CaseResultList({keyword, collectSearchResultInfo}: LocalSearchTabProps) {
  const {paging} = usePagedRows<AdCase>({
    request: async ({page, limit}) => {
      const found = (await findCases({keyword, page, limit}))?.cantleData;
      const data = listOf<AdCase>(found?.data);
      collectSearchResultInfo({data, total: found?.total}, page);
      if (found?.code !== 0) throw new BackendFailure('refused', NOTHING_FOUND);
      return {data, hasMore: found.hasMore};
    },
    trigger: [keyword],
  });
  return (
    <RefreshList
      paging={paging}
      keyExtractor={({id}, index) => `${id} ${index}`}
      renderItem={(one, index) => <CantleCard data={one} keyword={keyword} index={index} />}
      renderItemSeparator={Separator}
      onViewableItemsChanged={replay}
    />
  );
}

const Separator = () => <View style={styles.separator} />;

const styles = StyleSheet.create({separator: {height: 8, backgroundColor: colors.grey_2}});
