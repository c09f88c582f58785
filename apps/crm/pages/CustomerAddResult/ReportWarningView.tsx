import {usePageNavigation} from '@library/core/navigation';
import {ScrollView, StyleSheet} from 'react-native';
import {Button, colors, View} from 'vantel';
import type {CollectOperation} from '../../events';
import {continueReportBtnClick, modifyBtnClick} from '../../report/events';
import type {CustomerReportResult} from '../../store/customerAdd';
import {ResultDetails} from './ResultDetails';
import {ResultHeading} from './ResultHeading';

export type ReportWarningViewProps = {
  result: CustomerReportResult;
  continueReportCustomer: () => void;
  collectFuncOperate: CollectOperation;
};

/** The result of a report with objections, on which the user may insist. */
export function ReportWarningView({
  result,
  continueReportCustomer,
  collectFuncOperate,
}: ReportWarningViewProps) {
  const {navigatePrev} = usePageNavigation<'crm'>();
  const change = () => {
    collectFuncOperate(modifyBtnClick('warning'));
    navigatePrev();
  };
  const insist = () => {
    collectFuncOperate(continueReportBtnClick('warning'));
    continueReportCustomer();
  };
  return (
    <ScrollView>
      <ResultHeading
        icon="attention-filled"
        color={colors.warning_5}
        title="存在冲突"
        subTitle="请处理如下冲突信息"
      />
      <ResultDetails status="warning" result={result} collectFuncOperate={collectFuncOperate} />
      <View style={styles.buttons}>
        <Button title="返回修改" onPress={change} />
        <Button type="outline" title="已知冲突，继续报备" onPress={insist} />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({buttons: {gap: 12, padding: 16}});
