import {useRequest} from '@library/shared/data';
import {call, listOf} from '@library/shared/http';
import {useState} from 'react';
import {Image, Pressable, StyleSheet} from 'react-native';
import {useDispatch} from 'react-redux';
import {Button, Card, colors, fonts, Icon, Text, View} from 'vantel';
import {useCustomerChanges} from '../../../api/changes';
import {type BizLineEntry, customerApi, type CustomerId} from '../../../api/customers';
import {ACCOUNT_ICON_MAP} from '../../../components/businessLines';
import {CardState} from '../../../components/CardState';
import {MISSING} from '../../../components/figures';
import {cardLooks} from '../../../components/looks';
import type {CollectOperation} from '../../../events';
import {customerDetailActions} from '../../../store/customerDetail';
import {RegisterSheet} from './RegisterSheet';
import {bizLinesRegisterList, type RegisteringCustomer} from './registration';

function LineIcon({biz_line, biz_line_name}: BizLineEntry) {
  const icon = ACCOUNT_ICON_MAP[biz_line];
  if (icon) return <Image source={{uri: icon}} style={styles.icon} />;
  return (
    <View style={[styles.icon, styles.letter]}>
      <Text style={styles.letterText}>{Array.from(biz_line_name ?? '')[0]}</Text>
    </View>
  );
}

function Tile({line, onPress}: {line: BizLineEntry; onPress: () => void}) {
  const count = line.account_count ?? 0;
  const hasAccounts = count > 0;
  return (
    <Pressable
      accessibilityRole={hasAccounts ? 'button' : undefined}
      disabled={!hasAccounts}
      style={styles.tile}
      onPress={onPress}
    >
      <LineIcon {...line} />
      <Text numberOfLines={1} style={styles.name}>
        {line.biz_line_name}
      </Text>
      <Text style={styles.count}>{count}</Text>
      {hasAccounts && <Icon name="right" size={12} color={colors.grey_9} />}
    </Pressable>
  );
}

const none: readonly BizLineEntry[] = [];

export type AccountsCardProps = RegisteringCustomer & {
  customerId: CustomerId;
  collectFuncOperate: CollectOperation;
  gotoAccountDetail: (bizLine: number) => void;
  title: string;
};

/** The customer's numbers of accounts by business line, and the links for opening more. */
export function AccountsCard({
  customerId,
  customerStatus,
  customerCategoryId,
  collectFuncOperate,
  gotoAccountDetail,
  title,
}: AccountsCardProps) {
  const dispatch = useDispatch();
  const [isRegistering, setRegistering] = useState(false);
  const {data, isLoading, state} = useRequest({
    request: async () =>
      listOf<BizLineEntry>(
        await call(customerApi.getBizLineList, {customer_id: customerId}, {quiet: true}),
      ).map(line => ({...line, biz_line_name: line.biz_line_name || MISSING})),
    defaultData: none,
    trigger: [customerId],
    refresh: useCustomerChanges(),
  });
  const registering = bizLinesRegisterList(data, {customerStatus, customerCategoryId});

  const openAccounts = (line: BizLineEntry) => {
    // `AccountList` takes its tabs from the store.
    dispatch(customerDetailActions.receiveBizLineList({customerId, lines: data}));
    gotoAccountDetail(line.biz_line);
  };
  return (
    <Card style={cardLooks.card}>
      <Text style={[cardLooks.title, styles.title]}>{title}</Text>
      <CardState {...state} isEmpty={data.length === 0}>
        <View style={styles.grid}>
          {data.map(line => (
            <Tile key={line.biz_line} line={line} onPress={() => openAccounts(line)} />
          ))}
          {data.length % 2 === 1 && <View style={styles.room} />}
        </View>
      </CardState>
      {!isLoading && (
        <Button
          type="outline"
          title="注册账户"
          disabled={registering.length === 0}
          style={styles.register}
          onPress={() => setRegistering(true)}
        />
      )}
      <RegisterSheet
        visible={isRegistering}
        onClose={() => setRegistering(false)}
        lines={registering}
        customerId={customerId}
        collectFuncOperate={collectFuncOperate}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  title: {marginBottom: 10},
  grid: {flexDirection: 'row', flexWrap: 'wrap', gap: 10},
  // With an odd number of lines, this fills the place beside the last one.
  room: {flexBasis: '40%', flexGrow: 1, paddingHorizontal: 10},
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    flexBasis: '40%',
    flexGrow: 1,
    gap: 4,
    minHeight: 44,
    paddingHorizontal: 10,
    borderRadius: 10,
    backgroundColor: '#FAFAFA',
  },
  icon: {width: 20, height: 20},
  letter: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: colors.primary_1,
  },
  letterText: {...fonts.h7, color: colors.primary_6},
  name: {flex: 1, marginLeft: 2, ...fonts.h5, color: colors.grey_11},
  count: {...fonts.h5, fontWeight: '500', color: colors.grey_11},
  register: {marginTop: 12},
});
