import {useRequest} from '@library/shared/data';
import {ChoiceRow, Field, required, TextRow, useFormValue} from '@library/shared/forms';
import {call, listOf} from '@library/shared/http';
import {FormRow} from '@library/shared/ui';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme} from 'vantel';
import {commonApi, type DictionaryItem} from '../../api/customers';
import {certificateFits} from '../../report/certificate';
import {loadHelp, placeholderFor, TreeChoice} from './rows';
import type {SectionProps} from './sections';

const registryRules = [required('证件注册地为必选项')];
const typeRules = [required('证件类型为必选项')];
const none: readonly DictionaryItem[] = [];

/** The certificate of the chosen company. The user fills it in if no register knows the company. */
export function CertificateSection({form}: SectionProps) {
  const looks = useTheme(sectionLooks);
  const isManual = useFormValue(form, ({customer_name_info}) => customer_name_info?.isManual);
  const [idRules] = useState(() => [required('证件号码为必填项'), certificateFits(form)]);
  const regions = useRequest({
    request: async signal =>
      listOf<DictionaryItem>(await call(commonApi.requestCommonRegionTree, {}, {quiet: true, signal})),
    defaultData: none,
    trigger: [],
  });
  const types = useRequest({
    request: async signal => {
      const fields = {customer_info: {}, mode: 1, subject_type: 1} as const;
      return listOf<DictionaryItem>(
        await call(commonApi.getQualificationType, fields, {quiet: true, signal}),
      );
    },
    defaultData: none,
    trigger: [],
  });
  const checkNumber = () => void form.check('certificate_id');
  return (
    <>
      {isManual && <Text style={looks.notice}>未查到该公司资质，需手动补充如下证件信息</Text>}
      <Field form={form} name="certificate_registry" rules={registryRules}>
        {({value, onChange, fault}) => (
          <FormRow required label="证件注册地" right={null} warning={fault} help={loadHelp(regions)}>
            <TreeChoice
              title="证件注册地"
              placeholder="请选择证件注册地"
              options={regions.data}
              valueKey="key"
              labelKey="value"
              value={value}
              onChange={path => {
                onChange(path);
                checkNumber();
              }}
            />
          </FormRow>
        )}
      </Field>
      <Field form={form} name="certificate_type" rules={typeRules}>
        {({value, onChange, fault}) => (
          <ChoiceRow
            required
            alignRight
            label="证件类型"
            placeholder={placeholderFor(value, '请选择证件类型')}
            options={types.data.map(({key, value: label}) => ({label, value: key}))}
            value={value}
            fault={fault}
            help={loadHelp(types)}
            sheet={{load: types.state}}
            onChange={type => {
              onChange(type);
              checkNumber();
            }}
          />
        )}
      </Field>
      <Field form={form} name="certificate_id" rules={idRules}>
        {({onChange, ...field}) => (
          <TextRow
            required
            alignRight
            label="证件号码"
            placeholder="请输入证件号码"
            help={field.isChecking ? '校验中...' : undefined}
            {...field}
            onChange={text => {
              onChange(text);
              checkNumber();
            }}
          />
        )}
      </Field>
    </>
  );
}

const sectionLooks = (theme: Theme) =>
  StyleSheet.create({
    notice: {
      marginHorizontal: -theme.padding_lg,
      paddingHorizontal: theme.padding_lg,
      paddingVertical: theme.padding_sm,
      fontSize: theme.font_size_tip,
      lineHeight: theme.line_height_tip,
      color: theme.color_text_placeholder,
      backgroundColor: theme.color_bg_base,
    },
  });
