import {Field, TextRow, useFormValue} from '@library/shared/forms';
import {FormSection} from '@library/shared/ui';
import {useEffect} from 'react';
import {certificateOf} from '../../report/values';
import {AppNameField} from './AppNameField';
import {CertificateSection} from './CertificateSection';
import {CustomerNameField} from './CustomerNameField';
import {CustomerTypeFields} from './CustomerTypeFields';
import {GroupCustomerTypeField} from './GroupCustomerTypeField';
import type {BasicInfoProps} from './sections';

/** The customer's name, certificate, type and business lines. */
export function BasicInfoSection(props: BasicInfoProps) {
  const {form, isNameLocked, collectFuncOperate} = props;
  const company = useFormValue(form, ({customer_name_info}) => customer_name_info);

  // A newly chosen company replaces the whole certificate, also with empty fields.
  useEffect(() => {
    if (!company) return;
    form.preset(certificateOf(company));
    void form.check('certificate_id');
  }, [form, company]);

  return (
    <FormSection title="基本信息">
      <CustomerNameField form={form} isLocked={isNameLocked} collectFuncOperate={collectFuncOperate} />
      {company && <CertificateSection form={form} />}
      <CustomerTypeFields {...props} />
      <Field form={form} name="sub_name">
        {field => (
          <TextRow
            alignRight
            label="品牌事业部"
            placeholder="请输入客户品牌事业部"
            maxLength={128}
            {...field}
          />
        )}
      </Field>
      {company && <GroupCustomerTypeField form={form} customerName={company.customer_name} />}
      <AppNameField form={form} />
    </FormSection>
  );
}
