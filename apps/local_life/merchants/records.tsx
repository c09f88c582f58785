import type {Id} from '@library/core/id';
import {usePageNavigation} from '@library/core/navigation';
import {writeDate} from '@library/shared/dates';
import {type SaleVisit, TASK_STATUS} from '@library/shared/localLife';
import {labelOf} from '@library/shared/pickers';
import {InfoRows} from '@library/shared/ui';
import {Pressable, StyleSheet} from 'react-native';
import {colors, fonts, Icon, Tag, Text, type Theme, useTheme, View} from 'vantel';
import {CUSTOMER_TYPE, FOLLOW_TYPE, VISIT_STATE} from '../visits/options';
import type {DispatchRemark, MerchantContact, Tracking} from './detail';

/** The width of labels: four characters, and some room. */
export const CARD_LABEL = 82;

const tagKinds = ['cost_name', 'interest_name', 'know_price_name', 'other_name', 'title_name'] as const;

const appointmentOf = ({appointment_time = '', appointment_end_time = ''}: DispatchRemark) =>
  appointment_time && appointment_end_time && !`${appointment_time}${appointment_end_time}`.includes('暂无')
    ? `${writeDate(appointment_time, 'YYYY-MM-DD HH:mm')}~${writeDate(appointment_end_time, 'HH:mm')}`
    : '暂无预约时间';

/** The remarks with which the inside staff passed a merchant on to the outside staff. */
export function RemarkRows({remark}: {remark: DispatchRemark}) {
  const tags = tagKinds.flatMap(kind => remark[kind] ?? []).filter(tag => !!tag);
  return (
    <InfoRows
      labelWidth={CARD_LABEL}
      rows={[
        {label: '外派时间:', value: remark.create_time},
        {label: '预约时间:', value: appointmentOf(remark)},
        {label: '预约地点:', value: remark.address},
        {label: '外派IS:', value: remark.sale_name?.trim() || '未知'},
        {label: 'IS备注:', value: remark.content},
        {
          label: '外派标签:',
          value:
            tags.length === 0 ? (
              '无'
            ) : (
              <View style={styles.tags}>
                {tags.map((tag, at) => (
                  <Tag key={at} bordered>
                    {tag}
                  </Tag>
                ))}
              </View>
            ),
        },
      ]}
    />
  );
}

/** A planned visit. It can be opened if it is still to come. */
export function VisitRows({visit, merchant}: {visit: SaleVisit; merchant: Id}) {
  const looks = useTheme(recordLooks);
  const {navigateNext} = usePageNavigation<'local_life'>();
  const open = () => navigateNext({routeName: 'TaskDetail', params: {planId: visit.id, oppoId: merchant}});
  return (
    <InfoRows
      labelWidth={80}
      rows={[
        {label: '跟进时间:', value: visit.visit_time},
        {
          label: '跟进状态:',
          value:
            visit.status === TASK_STATUS.OPEN ? (
              <Pressable accessibilityRole="button" hitSlop={5} style={styles.row} onPress={open}>
                <Text style={looks.link}>未完成</Text>
                <Icon name="right" size={12} color={looks.link.color} />
              </Pressable>
            ) : (
              '已完成'
            ),
        },
        {label: '跟进类型:', value: visit.type_name || labelOf(FOLLOW_TYPE, visit.type) || '--'},
        {label: '拜访次数:', value: `第${visit.visits ?? 0}次`},
        {label: '客户身份:', value: labelOf(CUSTOMER_TYPE, visit.customer_type) || '--'},
        {label: '合作情况:', value: labelOf(VISIT_STATE, visit.visit_state) || '--'},
        {label: '备注:', value: visit.theme?.trim() || '暂无'},
        {label: '详情描述:', value: visit.content?.trim() || '暂无'},
      ]}
    />
  );
}

export type StepProps = {
  title: string;
  time?: string;
  text?: string;
  isLast: boolean;
  /** The size of the mark. */
  size?: number;
};

/** A step of a history, with a line to the next one. */
export function Step({title, time, text, isLast, size = 20}: StepProps) {
  const looks = useTheme(recordLooks);
  return (
    <View style={styles.step}>
      <View style={styles.mark}>
        <Icon name="check-filled" size={size} color={looks.link.color} />
        {!isLast && <View testID="to next" style={styles.line} />}
      </View>
      <View style={[styles.wide, !isLast && styles.above]}>
        <View style={styles.row}>
          <Text style={[styles.text, styles.wide]}>{title}</Text>
          <Text style={styles.time}>{time}</Text>
        </View>
        <Text style={styles.time}>{text}</Text>
      </View>
    </View>
  );
}

const nameOf = (name: string | undefined) => name?.trim() || '未知';

/** A contact with the merchant, and the salesperson who made it. */
export const TrackingStep = ({entry, isLast}: {entry: Tracking; isLast: boolean}) => (
  <Step
    title={`${entry.sale_type === 1 ? 'IS' : 'OS'}跟进客户`}
    time={entry.create_time}
    text={`${nameOf(entry.creator_name)}${entry.type_name ?? ''}了联系人${nameOf(entry.contact_name)}`}
    isLast={isLast}
  />
);

export const Phone = ({contact}: {contact: MerchantContact | undefined}) => (
  <Text style={styles.phone}>
    {contact?.phone || '--'}
    {contact?.is_frozen && <Text style={styles.frozen}> 冻结</Text>}
  </Text>
);

const recordLooks = (theme: Theme) =>
  StyleSheet.create({link: {fontSize: 13, color: theme.color_brand_primary}});

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 4},
  tags: {flexDirection: 'row', flexWrap: 'wrap', gap: 4},
  text: {fontSize: 13, lineHeight: 22, color: colors.grey_11},
  phone: {...fonts.h5, color: colors.grey_11},
  frozen: {color: colors.danger_6},
  wide: {flex: 1},
  step: {flexDirection: 'row', gap: 8},
  mark: {alignItems: 'center'},
  above: {paddingBottom: 12},
  line: {flex: 1, width: 2, minHeight: 46, backgroundColor: '#F2F5F8'},
  time: {...fonts.h7, color: colors.grey_9},
});
