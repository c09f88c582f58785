import type {Id} from '@library/core/id';
import {usePagedRows, useRequest} from '@library/shared/data';
import {call} from '@library/shared/http';
import {BottomSheet, LoadState} from '@library/shared/ui';
import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {colors, fonts, RefreshList, Text, type Theme, useTheme, View} from '@norrvik-tesk/vantel';
import {type AdapterCustomer, strategyApi} from '../../api/strategies';
import {useApp} from '../../start/startUp';

type Asked = {strategyId: Id; customerLevel: Id | undefined};

const SHOWN = 5;

async function customersFor({strategyId, customerLevel}: Asked, pageNumber: number, pageSize: number) {
  const page = {strategyId, pageNumber, pageSize, ...(customerLevel !== undefined && {customerLevel})};
  const {items, total = 0} = (await call(strategyApi.getAdapterCustomerList, page)) ?? {};
  return {items: items ?? [], total};
}

const nobody = {items: [] as readonly AdapterCustomer[], total: 0};

/** The customers that the strategy fits, by their level. */
export function AdapterCustomers({strategyId}: {strategyId: Id}) {
  const looks = useTheme(chipLooks);
  const {enumMap} = useApp();
  const [customerLevel, setLevel] = useState<Id>();
  const [isOpen, setOpen] = useState(false);
  const asked = {strategyId, customerLevel};
  const {data, state} = useRequest({
    request: () => customersFor(asked, 1, SHOWN),
    defaultData: nobody,
    trigger: [asked],
  });
  const levels = [{code: undefined, desc: '全部'}, ...(enumMap['strategyCustomerLevel'] ?? [])];
  const chips = (
    <View style={styles.chips}>
      {levels.map(({code, desc}) => (
        <Pressable
          key={code ?? ''}
          accessibilityRole="button"
          aria-pressed={code === customerLevel}
          onPress={() => setLevel(code)}
        >
          <Text style={[styles.chip, code === customerLevel && looks.chosen]}>{desc}</Text>
        </Pressable>
      ))}
    </View>
  );
  return (
    <View style={styles.panel}>
      {chips}
      <LoadState isSmall {...state} isEmpty={data.items.length === 0}>
        {data.items.map(customer => (
          <Name key={customer.customerId} customer={customer} />
        ))}
        {data.total > SHOWN && (
          <Pressable
            accessibilityRole="button"
            style={[styles.ruled, styles.more]}
            onPress={() => setOpen(true)}
          >
            <Text style={looks.link}>查看更多</Text>
          </Pressable>
        )}
      </LoadState>
      <BottomSheet
        visible={isOpen}
        title="适配客户"
        height={window => window * 0.7}
        onClose={() => setOpen(false)}
      >
        {chips}
        <AllCustomers asked={asked} />
      </BottomSheet>
    </View>
  );
}

const Name = ({customer}: {customer: AdapterCustomer}) => (
  <Text style={[styles.ruled, styles.name]}>{customer.customerName}</Text>
);

function AllCustomers({asked}: {asked: Asked}) {
  const {paging} = usePagedRows<AdapterCustomer>({
    request: ({page, limit}) => customersFor(asked, page, limit),
    trigger: [asked],
  });
  return (
    <RefreshList
      paging={paging}
      canPullDownRefresh={false}
      keyExtractor={({customerId}) => String(customerId)}
      renderItem={customer => <Name customer={customer} />}
      renderItemSeparator={() => null}
    />
  );
}

const chipLooks = (theme: Theme) =>
  StyleSheet.create({
    chosen: {color: colors.white, backgroundColor: theme.color_brand_primary},
    link: {fontSize: 12, textAlign: 'center', color: theme.color_brand_primary},
  });

const styles = StyleSheet.create({
  panel: {margin: 12, borderRadius: 8, backgroundColor: colors.white},
  chips: {flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: 12},
  chip: {
    paddingHorizontal: 10,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 24,
    color: colors.grey_11,
    backgroundColor: colors.grey_4,
  },
  // A line above each row below the chips.
  ruled: {marginHorizontal: 12, borderTopWidth: StyleSheet.hairlineWidth, borderColor: '#E4E4E8'},
  name: {paddingVertical: 10, ...fonts.h6, color: colors.grey_11},
  more: {paddingVertical: 12},
});
