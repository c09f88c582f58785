import {type BottomSheetProps, LoadState, type LoadStateProps} from '@library/shared/ui';
import {ScrollView, StyleSheet} from 'react-native';
import {colors, fonts, Steps, Text, View} from 'vantel';
import type {CrmApprovalRecord} from '../../../api/customers';
import {SearchDrawer, wholeScreen} from '../../../components/SearchDrawer';
import {resultColorOf, stepNameOf, stepTimeOf} from './approvals';

const StepTitle = ({record, isLatest}: {record: CrmApprovalRecord; isLatest: boolean}) => (
  <View style={styles.line}>
    <Text style={[styles.title, !isLatest && styles.past]}>{stepNameOf(record)}</Text>
    <Text style={[styles.title, {color: isLatest ? resultColorOf(record) : colors.grey_9}]}>
      {record.approval_result_name}
    </Text>
  </View>
);

const StepContent = ({record}: {record: CrmApprovalRecord}) => (
  <View style={styles.content}>
    <Text style={styles.time}>{stepTimeOf(record)}</Text>
    {!!record.reason && (
      <View style={styles.reason}>
        <Text selectable style={styles.reasonText}>
          {record.reason}
        </Text>
      </View>
    )}
  </View>
);

export type ApprovalHistoryProps = Pick<BottomSheetProps, 'visible' | 'onClose'> &
  Pick<LoadStateProps, 'isLoading' | 'hasFailed' | 'onRetry'> & {records: readonly CrmApprovalRecord[]};

/** The steps of the approval. The latest one is the first and has colour. */
export const ApprovalHistory = ({visible, onClose, records, ...state}: ApprovalHistoryProps) => (
  <SearchDrawer visible={visible} title="审批记录" height={wholeScreen} onClose={onClose}>
    <LoadState {...state} isEmpty={records.length === 0}>
      <ScrollView contentContainerStyle={styles.list}>
        <Steps stepHighlight>
          {records.map((record, at) => (
            <Steps.Step
              // The place serves as key: all steps are replaced at once.
              key={at}
              title={<StepTitle record={record} isLatest={at === 0} />}
              content={<StepContent record={record} />}
            />
          ))}
        </Steps>
      </ScrollView>
    </LoadState>
  </SearchDrawer>
);

const styles = StyleSheet.create({
  list: {padding: 16},
  line: {flexDirection: 'row', justifyContent: 'space-between', gap: 8},
  title: {...fonts.h5, color: colors.grey_11},
  past: {color: colors.grey_9},
  content: {gap: 6, marginTop: 2},
  time: {...fonts.h7, color: colors.grey_9},
  reason: {padding: 8, borderRadius: 6, backgroundColor: colors.background},
  reasonText: {...fonts.h7, color: colors.grey_10},
});
