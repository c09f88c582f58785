import {listOf} from '@library/shared/http';
import {tellFailure} from '@library/shared/http';
import {InfoRows} from '@library/shared/ui';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {colors, fonts, Tabs, Text, View} from 'vantel';
import {TitledCard} from '../../LocalLifeKit';
import {type Advertiser, type AdvertiserChange, type CashInfo, merchantApi} from '../../merchants/detail';
import {Step} from '../../merchants/records';
import {ProgressTree} from '../../progress/ProgressTree';
import {useSaleProgress} from '../../progress/useSaleProgress';
import {type TabProps, useFacts} from './facts';

const onlineTexts = ['--', '已上线', '未上线'];

const rowsOf = (advertiser: Advertiser) => {
  const text = (field: string) => String(advertiser[field] || '--');
  return [
    {label: '广告主名称：', value: text('name')},
    {label: '广告主ID：', value: text('id')},
    {label: '账户类型：', value: text('account_type')},
    {label: '广告主审核状态：', value: text('status')},
    {label: '创建时间：', value: text('create_time')},
    {label: '资质审核状态：', value: text('qualification_audit_status')},
    {label: '对公验证状态：', value: text('public_validation_status')},
    {label: '上次充值：', value: text('frt_recharge_time')},
    {label: '充值状态：', value: advertiser['recharge_status'] === 1 ? '充值成功' : '未充值'},
    {label: '上线状态：', value: onlineTexts[Number(advertiser['online_status'] ?? 0)] ?? ''},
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
  // The id of the chosen account. Its place could change when the accounts load again.
  const [chosen, choose] = useState<Advertiser['id']>();
  const advertiser = data.find(({id: account}) => account === chosen) ?? data[0];
  const changes = listOf<AdvertiserChange | null>(advertiser?.['ad_info_change_history']).filter(
    change => !!change,
  );
  return (
    <TitledCard title="广告主信息" {...state} isEmpty={!advertiser}>
      {advertiser && data.length > 1 ? (
        <Tabs
          activePage={advertiser.id}
          // The tabs are wide, because only their long numbers tell accounts apart.
          tabBarShowLimit={2.3}
          tabBarItemStyle={styles.account}
          onTabChange={(_tab, key) => choose(key)}
          data={data.map(one => ({
            tabKey: one.id,
            title: String(one.id),
            screen: <Account advertiser={one} />,
          }))}
        />
      ) : (
        advertiser && <Account advertiser={advertiser} />
      )}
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
  <>
    <InfoRows labelWidth={120} rows={rowsOf(advertiser)} />
    <Amounts
      first={advertiser['frt_recharge_amount'] || '--'}
      spent={isAmount(advertiser['consume_amount']) ? advertiser['consume_amount'] : '--'}
    />
  </>
);

function CashCard({id}: TabProps) {
  const {data, state} = useFacts<CashInfo>(
    id,
    {},
    () => merchantApi.cash(id),
    error => tellFailure(error, '请求充值详情失败'),
  );
  return (
    <TitledCard title="充值与消耗" {...state}>
      <Amounts first={data.frt_recharge_amount} spent={data.consume_amount} />
    </TitledCard>
  );
}

function ProgressCard({id}: TabProps) {
  const {progress, state, showConditions} = useSaleProgress(id);
  return (
    <TitledCard title="独立成单进度" {...state}>
      <ProgressTree steps={progress?.steps ?? []} navigateHandoverConditions={showConditions} />
    </TitledCard>
  );
}

export const CustomerStatusTab = (props: TabProps) =>
  props.side === 'OS' ? (
    <AdvertisersCard {...props} />
  ) : (
    <>
      <CashCard {...props} />
      <ProgressCard {...props} />
    </>
  );

const styles = StyleSheet.create({
  account: {paddingHorizontal: 4},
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
