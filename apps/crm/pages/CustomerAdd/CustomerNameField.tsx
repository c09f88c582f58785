import {useRequest} from '@library/shared/data';
import {Field, required, useFormValue} from '@library/shared/forms';
import {call, listOf} from '@library/shared/http';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {colors, Text, Toast} from 'vantel';
import {type LikeCustomer, reportApi} from '../../api/report';
import type {CollectOperation} from '../../events';
import {conflictDetailBtnClick} from '../../report/events';
import type {ReportForm} from '../../report/values';
import {CompanyNameSearch} from './CompanyNameSearch';
import {ConflictDetailDrawer} from './ConflictDetailDrawer';

const rules = [required('请完善必填选项')];
const none: readonly LikeCustomer[] = [];

type CustomerNameFieldProps = {
  form: ReportForm;
  isLocked: boolean;
  collectFuncOperate: CollectOperation;
};

/** The customer's name, with a hint at customers with a similar one. */
export function CustomerNameField({form, isLocked, collectFuncOperate}: CustomerNameFieldProps) {
  const [isOpen, setOpen] = useState(false);
  const customer_name = useFormValue(form, ({customer_name_info}) => customer_name_info?.customer_name);
  const {isLoading, data: likes} = useRequest({
    request: async signal => {
      if (!customer_name) return none;
      const answer = await call(reportApi.duplicate, {customer_name}, {signal});
      const items = listOf<LikeCustomer>(answer?.items);
      const isCut = items.length === 0 && answer?.limit_exceed && answer.message;
      if (isCut && !signal.aborted) Toast.info({content: answer.message, duration: 1500});
      return items;
    },
    defaultData: none,
    trigger: [customer_name],
  });
  const showLikes = () => {
    setOpen(true);
    collectFuncOperate(conflictDetailBtnClick());
  };
  const hint = likes.length > 0 && (
    <Text style={styles.hint}>
      请注意客户疑似冲突{' '}
      <Text accessibilityRole="link" style={styles.link} onPress={showLikes}>
        查看明细
      </Text>
    </Text>
  );
  return (
    <>
      <Field form={form} name="customer_name_info" rules={rules}>
        {({value, onChange, fault}) => (
          <CompanyNameSearch
            value={value}
            isLocked={isLocked}
            warning={fault}
            help={customer_name && isLoading ? '客户名称校验中' : hint}
            collectFuncOperate={collectFuncOperate}
            onChange={onChange}
          />
        )}
      </Field>
      <ConflictDetailDrawer
        visible={isOpen}
        customer_name={customer_name}
        closeDrawer={() => setOpen(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({hint: {color: colors.warning_6}, link: {color: colors.primary_6}});
