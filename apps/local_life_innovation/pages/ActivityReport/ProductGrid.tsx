import type {Id} from '@library/core/id';
import {usePagedRows} from '@library/shared/data';
import {StyleSheet} from 'react-native';
import {RefreshList, type Theme, useTheme, View} from 'vantel';
import {type GroupBuyProduct, reportApi, type Store} from './api';
import {ProductCard} from './ProductCard';
import {hasAll, realStores} from './stores';

const ROWS = 15;
const IN_A_ROW = 2;
const PAGE = ROWS * IN_A_ROW;

const inRows = (products: readonly GroupBuyProduct[]) =>
  Array.from({length: Math.ceil(products.length / IN_A_ROW)}, (_, at) =>
    products.slice(at * IN_A_ROW, (at + 1) * IN_A_ROW),
  );

type ProductGridProps = {
  uid: Id;
  stores: readonly Store[];
  value: readonly GroupBuyProduct[];
  onChange: (products: readonly GroupBuyProduct[]) => void;
};

/** The group-purchase products of the chosen stores. Chosen products stay when the stores change. */
export function ProductGrid({uid, stores, value, onChange}: ProductGridProps) {
  const looks = useTheme(gridLooks);
  const poiIdList = realStores(stores).map(({poiId}) => poiId);
  const queryAll = hasAll(stores) ? 1 : 0;
  const {paging} = usePagedRows<readonly GroupBuyProduct[]>({
    trigger: [uid, queryAll, poiIdList],
    limit: ROWS,
    async request({page}) {
      const query = {pageSize: PAGE, pageNumber: page, uid, queryAll, poiIdList} as const;
      const {products, total} = await reportApi.queryProduct(query);
      return {data: inRows(products), hasMore: PAGE * (page - 1) + products.length < total};
    },
  });
  const isChosen = ({productId}: GroupBuyProduct) => value.some(one => one.productId === productId);
  const press = (product: GroupBuyProduct) =>
    onChange(
      isChosen(product) ? value.filter(one => one.productId !== product.productId) : [...value, product],
    );
  return (
    <RefreshList
      paging={paging}
      extraData={value}
      keyExtractor={([first], at) => `${first?.productId} ${at}`}
      renderItemSeparator={View}
      renderItem={products => (
        <View style={looks.row}>
          {products.map(product => (
            <ProductCard
              key={product.productId}
              data={product}
              isChosen={isChosen(product)}
              onPress={() => press(product)}
            />
          ))}
          {products.length < IN_A_ROW && <View style={looks.free} />}
        </View>
      )}
      style={looks.list}
    />
  );
}

const gridLooks = (theme: Theme) =>
  StyleSheet.create({
    list: {flex: 1, backgroundColor: theme.color_bg_white},
    row: {flexDirection: 'row', gap: 16, paddingHorizontal: theme.padding_lg, paddingTop: theme.padding_lg},
    free: {flex: 1},
  });
