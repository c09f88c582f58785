import {StatusTag, tagColors} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {Card, colors, fonts, Text, View} from 'vantel';
import type {AccountCostRecord} from '../api/gateway';
import {CopyText} from './CopyText';
import {type DataRowConfig, DataRows} from './DataRows';
import {formatCreateDate, MISSING} from './figures';
import {cardLooks} from './looks';
import {ValueText} from './ValueText';

export type AccountCardProps = {
  data: AccountCostRecord;
  /** The rows of figures for the account's business line. */
  listConfig: readonly DataRowConfig[];
};

export const AccountCard = ({data, listConfig}: AccountCardProps) => (
  <Card style={[cardLooks.card, styles.card]}>
    <View style={styles.line}>
      <ValueText
        value={data.account_name}
        selectable
        numberOfLines={1}
        style={[cardLooks.title, styles.name]}
      />
      <StatusTag text={data.account_status_name} fallback={tagColors.warning} />
    </View>
    <View style={[styles.line, styles.details]}>
      {data.account_id ? (
        <CopyText label="ID:" text={data.account_id} />
      ) : (
        <Text style={styles.date}>ID: {MISSING}</Text>
      )}
      <Text style={styles.date}>创建日期：{formatCreateDate(data.create_time)}</Text>
    </View>
    <DataRows configList={listConfig} data={data} />
  </Card>
);

const styles = StyleSheet.create({
  card: {marginVertical: 6},
  line: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8},
  name: {flexShrink: 1},
  details: {flexWrap: 'wrap', marginTop: 4, marginBottom: 5},
  date: {...fonts.h6, color: colors.grey_9},
});
