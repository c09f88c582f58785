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
import type {ReportForm} from '../../report/values';
import type {CrmState} from '../../store';
import {loadHelp, RowPicker} from './rows';

const rules = [required('集团客户类型为必选项')];
type GroupType = {name: string; desc?: string};
const none: readonly GroupType[] = [];

/** The customer's place in its business group. The back end suggests one if the form has none for this company. */
export function GroupCustomerTypeField({form, customerName}: {form: ReportForm; customerName: string}) {
  const looks = useTheme(fieldLooks);
  const isRequired = useSelector(({user}: CrmState) => isInPublicDepartment(user.userInfo));
  const company = useRef(customerName);
  const types = useRequest({
    request: async signal => {
      // The value belongs to one company: it stays for that one and goes when the company changes.
      if (company.current !== customerName) form.preset({group_customer_type_name: undefined});
      company.current = customerName;
      const fields = {customer_name: customerName};
      const answer = await call(reportApi.getGroupCustomerType, fields, {quiet: true, signal});
      if (!signal.aborted && !form.get('group_customer_type_name')) {
        form.preset({group_customer_type_name: answer?.groupCustomerTypeName || undefined});
      }
      return listOf<GroupType>(answer?.allGroupCustomerTypes);
    },
    defaultData: none,
    trigger: [customerName],
  });
  const explain = () =>
    void Dialog.alert({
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
  const labelThat = (choose: () => void) => (
    <View style={looks.label}>
      <Text numberOfLines={2} style={looks.labelText} onPress={types.isLoading ? undefined : choose}>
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
        const choose = () => {
          if (types.error !== undefined) return void types.reload();
          return ActionSheet.show({
            options: types.data.map(({name}) => ({text: name, textStyle: name === value && looks.chosen})),
            cancelText: '取消',
            onChange: name => onChange(name),
          });
        };
        return (
          <FormRow
            required={isRequired}
            label={labelThat(choose)}
            right={null}
            warning={fault}
            help={loadHelp(types, '集团客户类型数据请求中...')}
          >
            <RowPicker text={value} disabled={types.isLoading} onPress={choose} />
          </FormRow>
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
