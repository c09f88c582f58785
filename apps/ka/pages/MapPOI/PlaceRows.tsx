import type {Place} from '@library/common/location';
import {usePagedRows} from '@library/shared/data';
import type {PlaceList} from '@library/shared/location/PlacePicker';
import {Loading} from '@library/shared/ui';
import {useEffect, useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {LoadingStatus, RefreshList, Text, type Theme, useTheme, View} from 'vantel';

/** In milliseconds. An empty result that comes at once would look as if nothing had been searched. */
const EMPTY_AFTER = 1000;
const TOLD_FOR = {rows: 1800, nothing: 800};

/** The places that a search has found. After each page the list tells for a moment how many that has brought. */
export function PlaceRows({fetchPage, renderPlace}: PlaceList) {
  const looks = useTheme(listLooks);
  const {answer, rows, hasMore, more, paging} = usePagedRows<Place>({
    async request({page, limit}) {
      const {data} = await fetchPage({page, limit});
      if (data.length === 0) await new Promise(resolve => setTimeout(resolve, EMPTY_AFTER));
      return {items: data};
    },
    endsWith: 'shortPage',
    trigger: [],
  });
  const count = answer?.data?.length ?? 0;
  const [told, setTold] = useState<typeof answer>();
  const isTelling = rows.length > 0 && answer !== told && (hasMore || count === 0);
  useEffect(() => {
    if (!isTelling) return undefined;
    const timer = setTimeout(() => setTold(answer), count > 0 ? TOLD_FOR.rows : TOLD_FOR.nothing);
    return () => clearTimeout(timer);
  }, [isTelling, answer, count]);

  const loading = <Loading size={18} color={looks.text.color} style={looks.loading} />;
  const drawEnd = (status: LoadingStatus) => {
    if (status === LoadingStatus.Loading) return loading;
    const isOver = status === LoadingStatus.AllLoaded;
    const counted = count > 0 ? `已加载${count}条数据` : '已无更多加载数据';
    return (
      <Pressable accessibilityRole={isOver ? undefined : 'button'} disabled={isOver} onPress={more}>
        <Text style={looks.text}>{isTelling ? counted : isOver ? '' : '点击加载更多'}</Text>
      </Pressable>
    );
  };
  return (
    <RefreshList
      paging={paging}
      // Meanwhile the end of the rows loads nothing.
      loading={isTelling ? LoadingStatus.AllLoaded : undefined}
      keyExtractor={({name, latitude}, at) => `${at} ${name} ${latitude}`}
      renderItem={renderPlace}
      renderItemSeparator={Hairline}
      renderPlaceholder={status => status === LoadingStatus.Loading && loading}
      renderFooter={drawEnd}
    />
  );
}

const Hairline = () => <View style={useTheme(listLooks).hairline} />;

const listLooks = (theme: Theme) =>
  StyleSheet.create({
    loading: {height: 44},
    text: {
      textAlign: 'center',
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_tip,
      lineHeight: 44,
    },
    hairline: {height: StyleSheet.hairlineWidth, marginLeft: 16, backgroundColor: theme.color_divider_line},
  });
