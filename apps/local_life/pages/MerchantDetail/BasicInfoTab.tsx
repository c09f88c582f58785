import {usePageNavigation} from '@library/core/navigation';
import {InfoRows} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {Tag, View} from 'vantel';
import {TitledCard} from '../../LocalLifeKit';
import {type DispatchRemark, merchantApi, type SaleInfo} from '../../merchants/detail';
import {labelsOf} from '../../merchants/pool';
import {CARD_LABEL, Phone, RemarkRows} from '../../merchants/records';
import {type TabProps, useFacts} from './facts';

function RemarkCard({id}: TabProps) {
  const {data, state} = useFacts<readonly DispatchRemark[]>(id, [], () => merchantApi.remarks(id));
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

/** The rows about a merchant's salespeople. For the inside staff, empty ones are left out. */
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

function StaffCard({id, side}: TabProps) {
  const {data: info, state} = useFacts<SaleInfo>(id, {}, () => merchantApi.saleInfo(id));
  const rows = staffRows[side]
    .map(([label, field]) => ({label, value: info[field] ?? ''}))
    .filter(({value}) => side === 'OS' || value !== '');
  return (
    <TitledCard title={side === 'OS' ? '当前销售信息' : '销售信息'} {...state} isEmpty={rows.length === 0}>
      <InfoRows missing="" labelWidth={side === 'OS' ? CARD_LABEL : undefined} rows={rows} />
    </TitledCard>
  );
}

function ContactCard({id, side, header}: TabProps) {
  const {data, state} = useFacts(id, [], () => merchantApi.contacts(id));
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
        labelWidth={CARD_LABEL}
        missing={side === 'OS' ? '' : '--'}
        rows={[
          {label: '联系人', value: contact?.name},
          side === 'OS'
            ? {label: '邮箱', value: contact?.email}
            : {label: '联系电话', value: <Phone contact={contact} />},
        ]}
      />
      {side === 'OS' && (
        <View style={styles.mark}>
          <Tag color="primary">· 默认</Tag>
        </View>
      )}
    </TitledCard>
  );
}

function OpportunityInfo({header, headerState}: TabProps) {
  const {industry_3_name, small_industry_3_name, province, city} = header;
  const labels = labelsOf(header);
  const rows = [
    industry_3_name &&
      small_industry_3_name && {label: '所属行业:', value: `${industry_3_name}|${small_industry_3_name}`},
    province && city && {label: '所在地域:', value: `${province}-${city}`},
    labels.length > 0 && {
      label: '商机标签:',
      value: (
        <View style={styles.tags}>
          {labels.map(label => (
            <Tag key={label}>{label}</Tag>
          ))}
        </View>
      ),
    },
  ].filter(row => !!row);
  return (
    <TitledCard title="商机信息" {...headerState} isEmpty={rows.length === 0}>
      <InfoRows labelWidth={CARD_LABEL} rows={rows} />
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

const styles = StyleSheet.create({
  tags: {flexDirection: 'row', flexWrap: 'wrap', gap: 4},
  mark: {alignSelf: 'flex-end'},
});
