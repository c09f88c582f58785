import {usePageNavigation} from '@library/core/navigation';
import {useEmitterState} from '@library/core/store';
import {useToday} from '@library/core/today';
import {usePagedRows} from '@library/shared/data';
import {type FilterCollections, FilterBar} from '@library/shared/filters';
import {tellFailure} from '@library/shared/http';
import {useMerchantChanges} from '@library/shared/localLife';
import {useMemo, useRef, useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {colors, type DropDownHandle, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {collect, sellerOf} from '../../events';
import {RefreshList} from '../../LocalLifeKit';
import {MerchantCard} from '../../merchants/MerchantCard';
import {
  choose,
  fetchPool,
  groupsSet,
  insideGroups,
  type LocalOpportunity,
  poolChoices,
  type PoolFilters,
  poolQuery,
  sortOrders,
  statusGroups,
} from '../../merchants/pool';
import {type Side, views} from '../../merchants/views';
import {salesperson} from '../../salesperson';
import {InsideFilterPanel} from './InsideFilterPanel';
import {PoolFilterPanel} from './PoolFilterPanel';

const FIRST_PAGE = 30;
const PAGE = 15;

/** The first page has as many rows as two later ones. So the second request asks for page 3. */
const asked = (page: number) => (page === 1 ? ([1, FIRST_PAGE] as const) : ([page + 1, PAGE] as const));

/** The filters and fields of each staff's pool. */
const sides = {
  OS: {
    groups: statusGroups,
    fields: {},
    // The names of the filters in events, by the groups' keys.
    reported: {
      account_state: 'accountStatusFilter',
      recharge_state: 'rechargeStatusFilter',
      online_status: 'onlineStatusFilter',
    },
  },
  IS: {
    groups: insideGroups,
    fields: {sale_type: 'IS'},
    reported: {
      account_state: 'account_state',
      recharge_state: 'recharge_state',
      online_state: 'online_state',
    },
  },
} as const;

/** The merchants in one staff's pool, with the user's sorting and filters. */
export function PoolList({side}: {side: Side}) {
  const {pool: name, page: detailPage} = views[side];
  const {groups, fields, reported} = sides[side];
  const choice = useEmitterState(poolChoices)[side];
  const {user = {}} = useEmitterState(salesperson);
  const {navigateNext} = usePageNavigation<'local_life'>();
  const [isFiltering, setFiltering] = useState(false);
  const bar = useRef<DropDownHandle>(null);

  const changes = useMerchantChanges();
  const {paging, phase, rows, total} = usePagedRows<LocalOpportunity>({
    request({page}) {
      const [from, limit] = asked(page);
      return fetchPool(from, limit, {...poolQuery(choice), ...fields});
    },
    // At midnight some merchants leave the pool, and periods such as "today" change.
    trigger: [choice, useToday()],
    // Confirming the same filters again loads the list, too. It keeps its place when the user returns from a merchant.
    refresh: useMemo(() => [choice, changes], [choice, changes]),
    onError: error => tellFailure(error, `获取${name}失败`),
  });

  const isCounted = phase === 'ready' || rows.length > 0;

  const filter = (next: PoolFilters) => {
    choose(side, next);
    const labelsOf = (key: string) =>
      groups
        .filter(group => group.key === key)
        .flatMap(({options}) =>
          (next.statuses[key] ?? []).flatMap(
            chosen => options.find(([, code]) => code === chosen)?.[0] ?? [],
          ),
        )
        .join('、');
    collect('cm_filter', {
      ...Object.fromEntries(Object.entries(reported).map(([key, field]) => [field, labelsOf(key)])),
      from_page: name,
      ...sellerOf(user),
    });
  };
  const order = sortOrders.find(({tag}) => tag === choice.order) ?? sortOrders[0];
  const count =
    side === 'OS'
      ? groupsSet(choice)
      : Object.values(choice.statuses).reduce((sum, one) => sum + one.length, 0);
  const collections: FilterCollections = {
    order: {
      title: order.content,
      options: sortOrders.map(({tag, content}) => ({value: tag, label: content})),
    },
    ...(side === 'IS' && {
      filter: {
        type: 'own' as const,
        title: count > 0 ? `筛选(${count})` : '筛选',
        count,
        render: (close: () => void) => (
          <InsideFilterPanel
            value={choice}
            onReset={() => choose(side, {statuses: {}})}
            onConfirm={next => {
              close();
              filter(next);
            }}
          />
        ),
      },
    }),
  };
  return (
    <View style={styles.page}>
      <FilterBar
        ref={bar}
        collections={collections}
        value={{order: choice.order}}
        extra={
          side === 'OS' && (
            <FilterOpener
              count={count}
              isOpen={isFiltering}
              onPress={() => {
                bar.current?.closeDropDown();
                setFiltering(true);
              }}
            />
          )
        }
        onChange={values => {
          const tag = String(values['order']);
          choose(side, {order: tag});
          const chosen = sortOrders.find(one => one.tag === tag);
          collect('cm_order', {order_type: chosen?.content});
        }}
      />
      <Text style={styles.total}>{`${name}总计 ${isCounted ? total : '--'} 个`}</Text>
      <RefreshList
        paging={paging}
        keyExtractor={({id}) => String(id)}
        renderItemSeparator={Gap}
        containerStyle={styles.page}
        renderItem={merchant => (
          <MerchantCard
            merchant={merchant}
            side={side}
            onPress={() =>
              navigateNext({routeName: detailPage, params: {id: merchant.id, name: merchant.name}})
            }
          />
        )}
      />
      {side === 'OS' && (
        <PoolFilterPanel
          visible={isFiltering}
          value={choice}
          onClose={() => setFiltering(false)}
          onConfirm={next => {
            setFiltering(false);
            filter(next);
          }}
        />
      )}
    </View>
  );
}

type OpenerProps = {count: number; isOpen: boolean; onPress: () => void};

function FilterOpener({count, isOpen, onPress}: OpenerProps) {
  const looks = useTheme(openerLooks);
  const isActive = count > 0 || isOpen;
  return (
    <Pressable accessibilityRole="button" style={styles.opener} onPress={onPress}>
      <Text style={isActive ? looks.active : styles.idle}>{count > 0 ? `筛选(${count})` : '筛选'}</Text>
      <Icon
        name={isOpen ? 'up-filled' : 'down-filled'}
        size={12}
        color={isOpen ? looks.active.color : colors.grey_7}
      />
    </Pressable>
  );
}

const Gap = () => <View style={styles.gap} />;

const openerLooks = (theme: Theme) =>
  StyleSheet.create({active: {fontSize: 14, color: theme.color_brand_primary}});

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: colors.grey_2},
  total: {paddingHorizontal: 12, paddingVertical: 8, fontSize: 12, color: colors.grey_9},
  gap: {height: 10},
  opener: {flexDirection: 'row', alignItems: 'center', gap: 4, height: 44, paddingHorizontal: 24},
  idle: {fontSize: 14, color: colors.grey_11},
});
