import {Pager} from '@library/components/obrel';
import {listOf, tellFailure} from '@library/shared/http';
import {InfoRows} from '@library/shared/ui';
import {useState} from 'react';
import {StyleSheet, useWindowDimensions} from 'react-native';
import {colors, fonts, Text, View} from 'vantel';
import {LoadingWrap, NestedScrollComponent, TitledCard} from '../../LocalLifeKit';
import {type Advertiser, type AdvertiserChange, type CashInfo, merchantApi} from '../../merchants/detail';
import {Step} from '../../merchants/records';
import {ProgressTree} from '../../progress/ProgressTree';
import {useSaleProgress} from '../../progress/useSaleProgress';
import {type TabProps, useFacts} from './facts';

/** The margins beside a card, and its padding. */
const MARGINS = 24;
const PADDING = 12;
/** The room in which an account's neighbours can be seen. */
const NEIGHBOURS = 46;

const onlineTexts = ['--', '已上线', '未上线'];

const rowsOf = (advertiser: Advertiser) => {
  const text = (field: keyof Advertiser) => String(advertiser[field] || '--');
  return [
    {label: '广告主名称：', value: text('name')},
    {label: '广告主ID：', value: text('id')},
    {label: '账户类型：', value: text('account_type')},
    {label: '广告主审核状态：', value: text('status')},
    {label: '创建时间：', value: text('create_time')},
    {label: '资质审核状态：', value: text('qualification_audit_status')},
    {label: '对公验证状态：', value: text('public_validation_status')},
    {label: '上次充值：', value: text('frt_recharge_time')},
    {label: '充值状态：', value: advertiser.recharge_status === 1 ? '充值成功' : '未充值'},
    {label: '上线状态：', value: onlineTexts[Number(advertiser.online_status ?? 0)] ?? ''},
    {label: '客户编号：', value: text('customer_id')},
    {label: '客户名称：', value: text('customer_name')},
  ];
};

/** 0 is an amount, too. */
const isAmount = (value: unknown) => (value ?? '') !== '' && Number(value) >= 0;

const Amounts = ({first, spent}: {first: unknown; spent: unknown}) => (
  <View style={styles.amounts}>
    {[
      ['首充金额(元)', first],
      ['累计消耗(元)', spent],
    ].map(([label, amount]) => (
      <View key={String(label)} style={styles.amount}>
        <Text style={styles.number}>{String(amount ?? '')}</Text>
        <Text style={styles.time}>{String(label)}</Text>
      </View>
    ))}
  </View>
);

function AdvertisersCard({id}: TabProps) {
  const {data, state} = useFacts(id, [], () => merchantApi.advertisers(id));
  const [current, setCurrent] = useState(0);
  const width = useWindowDimensions().width - MARGINS;
  const changes = listOf<AdvertiserChange | null>(data[current]?.ad_info_change_history).filter(
    change => !!change,
  );
  return (
    <TitledCard title="广告主信息" {...state} isEmpty={data.length === 0}>
      <NestedScrollComponent containerStyle={styles.accounts}>
        <Pager
          count={data.length}
          viewWidth={width}
          width={data.length > 1 ? width - NEIGHBOURS : width}
          renderPage={at => <Account advertiser={data[at]!} />}
          onSettled={setCurrent}
        />
      </NestedScrollComponent>
      {changes.map(({status_name, change_time, comment}, at) => (
        <Step
          key={at}
          title={status_name ?? ''}
          time={change_time}
          text={comment}
          size={24}
          isLast={at === changes.length - 1}
        />
      ))}
    </TitledCard>
  );
}

const Account = ({advertiser}: {advertiser: Advertiser}) => (
  <View style={styles.account}>
    <InfoRows labelWidth={120} rows={rowsOf(advertiser)} />
    <Amounts
      first={advertiser.frt_recharge_amount || '--'}
      spent={isAmount(advertiser.consume_amount) ? advertiser.consume_amount : '--'}
    />
  </View>
);

function CashCard({id}: TabProps) {
  const {data, state} = useFacts<CashInfo>(
    id,
    {},
    () => merchantApi.cash(id),
    error => tellFailure(error, '请求充值详情失败'),
  );
  return (
    <LoadingWrap isSmall {...state}>
      <Amounts first={data.frt_recharge_amount} spent={data.consume_amount} />
    </LoadingWrap>
  );
}

function ProgressCard({id}: TabProps) {
  const {progress, state, showConditions} = useSaleProgress(id);
  return (
    <LoadingWrap isSmall {...state}>
      <ProgressTree steps={progress?.steps ?? []} navigateHandoverConditions={showConditions} />
    </LoadingWrap>
  );
}

export const CustomerStatusTab = (props: TabProps) =>
  props.side === 'OS' ? (
    <AdvertisersCard {...props} />
  ) : (
    <View style={styles.plain}>
      <CashCard {...props} />
      <ProgressCard {...props} />
    </View>
  );

const styles = StyleSheet.create({
  plain: {padding: 16, backgroundColor: colors.white},
  accounts: {marginHorizontal: -PADDING, marginBottom: PADDING},
  account: {
    marginHorizontal: 4,
    paddingHorizontal: 7,
    paddingTop: 4,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.grey_4,
  },
  time: {...fonts.h7, color: colors.grey_9},
  amounts: {flexDirection: 'row', gap: 12, marginVertical: 12},
  amount: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: 12,
    borderRadius: 8,
    backgroundColor: colors.grey_1,
  },
  number: {
    maxWidth: '100%',
    fontSize: 18,
    lineHeight: 26,
    fontWeight: '500',
    textAlign: 'center',
    color: colors.grey_11,
  },
});
