import {usePageNavigation} from '@library/core/navigation';
import {StyleSheet} from 'react-native';
import {Button, colors, View} from 'vantel';
import type {CollectOperation} from '../../events';
import {customerDetailBtnClick, customerListBtnClick, reportNewCustomerBtnClick} from '../../report/events';
import {ResultHeading} from './ResultHeading';

export type ReportSuccessViewProps = {
  /** The page from which the report was started. */
  pageFrom: string | undefined;
  collectFuncOperate: CollectOperation;
};

export function ReportSuccessView({pageFrom, collectFuncOperate}: ReportSuccessViewProps) {
  const {navigatePrev, navigateReset} = usePageNavigation<'crm'>();
  const showList = () => {
    collectFuncOperate(customerListBtnClick('success'));
    navigateReset({routeName: 'CustomerList'});
  };
  const showCustomer = () => {
    collectFuncOperate(customerDetailBtnClick('success'));
    navigatePrev(-2);
  };
  const reportAnother = () => {
    collectFuncOperate(reportNewCustomerBtnClick('success'));
    navigatePrev();
  };
  return (
    <View>
      <ResultHeading
        icon="check-filled"
        color={colors.success_5}
        title="报备通过"
        subTitle="请耐心等待审核结果"
      />
      <View style={styles.buttons}>
        <Button type="outline" title="返回客户列表" style={styles.button} onPress={showList} />
        {pageFrom === 'CustomerDetail' ? (
          <Button title="返回客户详情页" style={styles.button} onPress={showCustomer} />
        ) : (
          <Button title="继续报备" style={styles.button} onPress={reportAnother} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: {flexDirection: 'row', gap: 12, paddingHorizontal: 16},
  button: {flex: 1},
});
