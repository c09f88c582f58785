import {usePageNavigation} from '@library/core/navigation';
import {useRequest} from '@library/shared/data';
import {InfoRows} from '@library/shared/ui';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {colors, Tabs, Tag, Text, View} from 'vantel';
import {TitledCard} from '../../LocalLifeKit';
import {type Advertiser, type DispatchRemark, merchantApi, type MerchantHeader} from '../../merchants/detail';
import type {Side} from '../../merchants/pool';
import {Phone, RemarkRows, Step, TrackingStep, VisitRows} from '../../merchants/records';
import {ProgressTree} from '../../progress/ProgressTree';
import {useSaleProgress} from '../../progress/useSaleProgress';

export type TabProps = {
  id: number | string;
  side: Side;
  header: MerchantHeader;
  /** Another one when something may have changed on other pages. */
  refresh: number;
};

/** What a card loads of its merchant: another merchant's never stands there. */
function useFacts<Data>(
  id: number | string,
  refresh: number,
  defaultData: Data,
  load: () => Promise<Data | undefined>,
) {
  const {data, loading, error, reload} = useRequest<Data>({
    request: load,
    defaultData,
    trigger: [id],
    refresh,
  });
  return {data, state: {isLoading: loading, hasFailed: error !== undefined, onRetry: () => void reload()}};
}

function RemarkCard({id, refresh}: TabProps) {
  const {data, state} = useFacts(id, refresh, [] as readonly DispatchRemark[], () => merchantApi.remarks(id));
  const {navigateNext} = usePageNavigation<'local_life'>();
  const [remark = {}] = data;
  return (
    <TitledCard
      title="外派信息"
      {...state}
      isEmpty={data.length === 0}
      onAll={() => navigateNext({routeName: 'SalesRemarks', params: {id}})}
    >
      <RemarkRows remark={remark} />
    </TitledCard>
  );
}

/** Which rows each side sees of the staff; the inside staff only those that are filled. */
const staffRows = {
  OS: [
    ['增值员工:', 'csc_sale_name'],
    ['增值上级:', 'csc_leader_name'],
    ['IS销售:', 'is_sale_name'],
    ['IS上级:', 'is_leader_name'],
    ['OS销售:', 'os_sale_name'],
    ['OS上级:', 'os_leader_name'],
  ],
  IS: [
    ['增值优化:', 'csc_sale_name'],
    ['优化部门:', 'csc_department_name'],
    ['IS销售:', 'is_sale_name'],
    ['IS销售部门:', 'is_department_name'],
    ['OS销售:', 'os_sale_name'],
    ['OS销售部门:', 'os_department_name'],
  ],
} as const;

function StaffCard({id, side, refresh}: TabProps) {
  const {data, state} = useFacts(id, refresh, {}, () => merchantApi.saleInfo(id));
  const info: Readonly<Record<string, string | undefined>> = data;
  const rows = staffRows[side]
    .map(([label, field]) => ({label, value: info[field] ?? ''}))
    .filter(({value}) => side === 'OS' || value !== '');
  return (
    <TitledCard title={side === 'OS' ? '当前销售信息' : '销售信息'} {...state} isEmpty={rows.length === 0}>
      <InfoRows rows={rows} />
    </TitledCard>
  );
}

function ContactCard({id, side, header, refresh}: TabProps) {
  const {data, state} = useFacts(id, refresh, [], () => merchantApi.contacts(id));
  const {navigateNext} = usePageNavigation<'local_life'>();
  const [contact] = data;
  const contactId = side === 'OS' ? header.is_contact_id : contact?.id;
  return (
    <TitledCard
      title="联系人信息"
      {...state}
      isEmpty={!contact}
      onAll={() => navigateNext({routeName: 'ContactsList', params: {opportunityId: id, contactId}})}
    >
      <InfoRows
        rows={[
          {label: '联系人', value: contact?.name || '--'},
          side === 'OS'
            ? {label: '邮箱', value: contact?.email ?? ''}
            : {label: '联系电话', value: <Phone contact={contact} />},
        ]}
      />
      {side === 'OS' && (
        <View style={styles.mark}>
          <Tag color="primary">默认</Tag>
        </View>
      )}
    </TitledCard>
  );
}

function OpportunityInfo({header}: TabProps) {
  const {industry_3_name, small_industry_3_name, province, city, company_labels} = header;
  const rows = [
    industry_3_name &&
      small_industry_3_name && {label: '所属行业:', value: `${industry_3_name}|${small_industry_3_name}`},
    province && city && {label: '所在地域:', value: `${province}-${city}`},
    !!company_labels?.length && {
      label: '商机标签:',
      value: (
        <View style={styles.tags}>
          {company_labels.map(label => (
            <Tag key={label}>{label}</Tag>
          ))}
        </View>
      ),
    },
  ].filter(row => !!row);
  return (
    <TitledCard title="商机信息" isEmpty={rows.length === 0}>
      <InfoRows rows={rows} />
    </TitledCard>
  );
}

export const BasicInfoTab = (props: TabProps) =>
  props.side === 'OS' ? (
    <>
      <ContactCard {...props} />
      <RemarkCard {...props} />
      <StaffCard {...props} />
    </>
  ) : (
    <>
      <OpportunityInfo {...props} />
      <ContactCard {...props} />
      <StaffCard {...props} />
    </>
  );

function VisitCard({id, side, refresh}: TabProps) {
  const {data, state} = useFacts(id, refresh, [], () => merchantApi.visits(id, {page: 1, limit: 1}));
  const [visit] = data;
  const {navigateNext} = usePageNavigation<'local_life'>();
  const from = side === 'OS' ? 'OrderDetail' : 'CustomerDetail';
  const open = () =>
    visit &&
    navigateNext({
      routeName: 'TaskDetail',
      params: {planId: visit.id, oppoId: id, from, activeIndex: 1, timeStamp: Date.now()},
    });
  return (
    <TitledCard
      title="跟进任务"
      {...state}
      isEmpty={!visit}
      onAll={() => navigateNext({routeName: 'SalesVisits', params: {id, activeIndex: 1}})}
    >
      {visit && <VisitRows visit={visit} onOpen={open} />}
    </TitledCard>
  );
}

function HistoryCard({id, refresh}: TabProps) {
  const {data, state} = useFacts(id, refresh, [], () => merchantApi.tracking(id));
  const {navigateNext} = usePageNavigation<'local_life'>();
  return (
    <TitledCard
      title="历史记录"
      {...state}
      isEmpty={data.length === 0}
      onAll={() => navigateNext({routeName: 'StatusHistory', params: {id}})}
    >
      {data.map((entry, at) => (
        <TrackingStep key={entry.id} entry={entry} isLast={at === data.length - 1} />
      ))}
    </TitledCard>
  );
}

export const TrackStatusTab = (props: TabProps) => (
  <>
    <VisitCard {...props} />
    {props.side === 'OS' && <HistoryCard {...props} />}
  </>
);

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

function AdvertisersCard({id, refresh}: TabProps) {
  const {data, state} = useFacts(id, refresh, [], () => merchantApi.advertisers(id));
  // An account, not its place: others may come before it.
  const [chosen, choose] = useState<Advertiser['id']>();
  const advertiser = data.find(({id: account}) => account === chosen) ?? data[0];
  return (
    <TitledCard title="广告主信息" {...state} isEmpty={!advertiser}>
      {advertiser && data.length > 1 ? (
        <Tabs
          activePage={advertiser.id}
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
    </TitledCard>
  );
}

function Account({advertiser}: {advertiser: Advertiser}) {
  const changes = advertiser.ad_info_change_history ?? [];
  return (
    <>
      <InfoRows labelWidth={120} rows={rowsOf(advertiser)} />
      <Amounts
        first={advertiser['frt_recharge_amount'] || '--'}
        spent={advertiser['consume_amount'] ?? '--'}
      />
      {changes.map(({status_name = '', change_time, comment}, at) => (
        <Step
          key={at}
          title={status_name}
          time={change_time}
          text={comment}
          isLast={at === changes.length - 1}
        />
      ))}
    </>
  );
}

function CashCard({id, refresh}: TabProps) {
  const {data, state} = useFacts(id, refresh, {}, () => merchantApi.cash(id));
  const {frt_recharge_amount, consume_amount} = data as {
    frt_recharge_amount?: number;
    consume_amount?: number;
  };
  return (
    <TitledCard title="充值与消耗" {...state}>
      <Amounts first={frt_recharge_amount} spent={consume_amount} />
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
  tags: {flexDirection: 'row', flexWrap: 'wrap', gap: 4},
  time: {fontSize: 12, lineHeight: 18, color: colors.grey_9},
  mark: {alignSelf: 'flex-end'},
  amounts: {flexDirection: 'row', gap: 12, marginVertical: 12},
  amount: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: 12,
    borderRadius: 8,
    backgroundColor: colors.grey_1,
  },
  number: {fontSize: 18, lineHeight: 26, fontWeight: '500', color: colors.grey_11},
});
