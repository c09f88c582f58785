import {useRequest} from '@library/shared/data';
import {Field, required} from '@library/shared/forms';
import {call, listOf} from '@library/shared/http';
import {FormRow} from '@library/shared/ui';
import {useRef} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {useSelector} from 'react-redux';
import {ActionSheet, colors, Dialog, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {reportApi} from '../../api/report';
import {isInPublicDepartment} from '../../report/choices';
import type {ReportForm, ReportValues} from '../../report/values';
import type {CrmState} from '../../store';
import {loadHelp} from './rows';

const rules = [required('集团客户类型为必选项')];
type GroupType = {name: string; desc?: string};
const none: readonly GroupType[] = [];

type GroupCustomerTypeFieldProps = {
  form: ReportForm;
  customerName: string;
  draftValues: ReportValues | undefined;
};

/** What the customer is within his group. The back end suggests it for each name. */
export function GroupCustomerTypeField({form, customerName, draftValues}: GroupCustomerTypeFieldProps) {
  const looks = useTheme(fieldLooks);
  const isRequired = useSelector(({user}: CrmState) => isInPublicDepartment(user.userInfo));
  const drafted = useRef(draftValues);
  const types = useRequest({
    request: async signal => {
      // The choice of a draft is about the draft's company, and wins once.
      const {customer_name_info, group_customer_type_name: choice} = drafted.current ?? {};
      const kept = customer_name_info?.customer_name === customerName ? choice : undefined;
      if (!kept) form.preset({group_customer_type_name: undefined});
      const fields = {customer_name: customerName};
      const answer = await call(reportApi.getGroupCustomerType, fields, {quiet: true, signal});
      if (!signal.aborted) {
        drafted.current = undefined;
        form.preset({group_customer_type_name: kept || answer?.groupCustomerTypeName || undefined});
      }
      return listOf<GroupType>(answer?.allGroupCustomerTypes);
    },
    defaultData: none,
    trigger: [customerName],
  });
  const explain = () =>
    Dialog.alert({
      size: 'lg',
      title: '集团客户类型',
      okText: '我知道了',
      content: (
        <View style={looks.types}>
          {types.data.map(({name, desc = ''}) => (
            <Text key={name} style={looks.type}>{`- ${name}:   ${desc}`}</Text>
          ))}
        </View>
      ),
    });
  const label = (
    <View style={looks.label}>
      <Text numberOfLines={2} style={looks.labelText}>
        集团客户类型
      </Text>
      <Pressable accessibilityRole="button" accessibilityLabel="说明" hitSlop={20} onPress={explain}>
        <Icon name="question-outline" size={14} color={colors.grey_9} />
      </Pressable>
    </View>
  );
  return (
    <Field form={form} name="group_customer_type_name" rules={isRequired ? rules : undefined}>
      {({value, onChange, fault}) => {
        const choose = () =>
          ActionSheet.show({
            options: types.data.map(({name}) => ({
              text: name,
              textStyle: name === value && looks.chosen,
            })),
            cancelText: '取消',
            onChange: name => onChange(name),
          });
        return (
          <FormRow
            alignRight
            required={isRequired}
            label={label}
            content={value}
            disabled={types.loading}
            warning={fault}
            help={loadHelp(types, '集团客户类型数据请求中...')}
            onPress={choose}
          />
        );
      }}
    </Field>
  );
}

const fieldLooks = (theme: Theme) =>
  StyleSheet.create({
    label: {flexDirection: 'row', alignItems: 'center', gap: 4, flexShrink: 1},
    labelText: {
      flexShrink: 1,
      fontSize: theme.font_size_base,
      lineHeight: theme.line_height_base,
      color: theme.color_text_placeholder,
    },
    types: {gap: theme.padding_sm, padding: theme.padding_lg},
    type: {
      fontSize: theme.font_size_base,
      lineHeight: theme.line_height_base,
      color: theme.color_text_content,
    },
    chosen: {color: theme.color_brand_primary},
  });
