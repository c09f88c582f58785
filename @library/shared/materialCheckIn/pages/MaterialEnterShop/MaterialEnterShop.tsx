import {useInnerNet} from '@library/common/innerNet';
import {PageLayout} from '@library/components/PageLayout';
import type {Id} from '@library/core/id';
import {usePageNavigation} from '@library/core/navigation';
import {usePagedRows} from '@library/shared/data';
import type {SearchingParams} from '@library/shared/search/TwoStep';
import {useEffect, useEffectEvent, useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Button, Icon, RefreshList, type Theme, useTheme, View} from 'vantel';
import {webStyle} from 'vantel/inner';
import {materialApi, type SignedShop, useMaterialSigns} from '../../api';
import {filterFields, noFilter, RecordFilter, type RecordFilterValue} from '../../blocks/RecordFilter';
import {ShopRow} from '../../blocks/ShopRow';
import {ENTER_SHOP_MODE, type EnterShopMode} from '../../checks';

const PAGE_SIZE = 30;

/** The list of shops with material, and the buttons that begin a sign-in. */
export function MaterialEnterShop() {
  const looks = useTheme(pageLooks);
  const {navigateNext, navigateReplace} = usePageNavigation<'material_app'>();
  const {isInnerNet} = useInnerNet();
  const [filter, setFilter] = useState(noFilter);
  const {paging} = usePagedRows<SignedShop>({
    request: ({page, limit}) =>
      materialApi.getSignRecordList({pageNumber: page, pageSize: limit, ...filterFields(filter)}),
    trigger: [filter],
    refresh: useMaterialSigns(),
    limit: PAGE_SIZE,
  });
  const openShop = (id: Id) => navigateNext({routeName: 'MaterialDetail', params: {id}});
  const scan = (mode: EnterShopMode) =>
    navigateNext({
      routeName: 'ScanPage',
      params: {
        mode,
        callback: scanContent => navigateReplace({routeName: 'MaterialSignIn', params: {mode, scanContent}}),
      },
    });
  return (
    <PageLayout
      title="物料入店记录"
      useSafeFooter
      right={
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="搜索"
          hitSlop={8}
          onPress={() => navigateNext({routeName: 'Searching', params: searchOf(openShop)})}
        >
          <Icon name="search" size={20} />
        </Pressable>
      }
    >
      <RecordFilter value={filter} onChange={setFilter} />
      <RefreshList
        paging={paging}
        contentStyle={looks.rows}
        keyExtractor={({poiId}) => String(poiId)}
        renderItem={shop => <ShopRow shop={shop} onPress={() => openShop(shop.poiId)} />}
      />
      {isInnerNet && (
        <View style={looks.footer}>
          <Button
            type="outline"
            title="代入店"
            style={looks.helper}
            onPress={() => scan(ENTER_SHOP_MODE.HELPER_ENTER_SHOP)}
          />
          <Button title="物料入店" style={looks.own} onPress={() => scan(ENTER_SHOP_MODE.SELF_ENTER_SHOP)} />
        </View>
      )}
    </PageLayout>
  );
}

/** The search for shops by name. Its results have the same filters as the list. */
const searchOf = (openShop: (id: Id) => void): SearchingParams => ({
  storageKey: 'MaterialEnterShop',
  placeholder: '请输入门店名称',
  searchingItemKeyField: 'poiId',
  searchingItemLabelField: 'poiName',
  onSearchingFetch: async ({searchValue, ...page}) =>
    (await materialApi.getSignRecordList({...page, poiName: searchValue})) ?? {},
  onSearchedFetch: async ({searchValue, ...page}, filter: Partial<RecordFilterValue>) =>
    (await materialApi.getSignRecordList({
      ...page,
      poiName: searchValue,
      ...filterFields({...noFilter, ...filter}),
    })) ?? {},
  renderSearchedItem: ({data, searchValue}) => (
    <ShopRow shop={data} keyword={searchValue} onPress={() => openShop(data.poiId)} />
  ),
  SearchedFilter,
});

function SearchedFilter({onChanged}: {onChanged: (filter: RecordFilterValue) => void}) {
  const [filter, setFilter] = useState(noFilter);
  const tell = useEffectEvent(onChanged);
  useEffect(() => tell(filter), [filter]);
  return <RecordFilter value={filter} onChange={setFilter} />;
}

const pageLooks = (theme: Theme) =>
  StyleSheet.create({
    rows: {paddingTop: theme.padding_sm},
    footer: webStyle({
      flexDirection: 'row',
      gap: theme.padding_md,
      padding: theme.padding_md,
      backgroundColor: theme.color_bg_white,
      boxShadow: '0 -2px 8px rgba(52, 51, 59, 0.06)',
    }),
    helper: {width: 80},
    own: {flex: 1},
  });
