import {usePageNavigation} from '@library/core/navigation';
import {ScrollView, StyleSheet} from 'react-native';
import {Button, colors, View} from 'vantel';
import type {CollectOperation} from '../../events';
import {modifyBtnClick} from '../../report/events';
import type {CustomerReportResult} from '../../store/customerAdd';
import {ResultDetails} from './ResultDetails';
import {ResultHeading} from './ResultHeading';

export type ReportErrorViewProps = {result: CustomerReportResult; collectFuncOperate: CollectOperation};

/** The result of a refused report. */
export function ReportErrorView({result, collectFuncOperate}: ReportErrorViewProps) {
  const {navigatePrev} = usePageNavigation<'crm'>();
  const {title, description} = result.resultInfo;
  const change = () => {
    collectFuncOperate(modifyBtnClick('error'));
    navigatePrev();
  };
  return (
    <>
      <ScrollView style={styles.content}>
        <ResultHeading
          icon="close-filled"
          color={colors.danger_6}
          title={title || '存在冲突，禁止填报'}
          subTitle={description || '请处理如下冲突信息'}
        />
        <ResultDetails status="error" result={result} collectFuncOperate={collectFuncOperate} />
      </ScrollView>
      <View style={styles.bar}>
        <Button title="返回修改" onPress={change} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  content: {flex: 1},
  bar: {
    padding: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.grey_4,
    backgroundColor: colors.white,
  },
});
