import {Field, matches, required, type Rule, TextRow} from '@library/shared/forms';
import {FormSection} from '@library/shared/ui';
import type {TextInputProps} from 'vantel';
import type {SectionProps} from './sections';

const notTooLong = matches(/^[^]{0,128}$/, '输入不能超过128个字符');

type ContactRow = {
  name: 'contact_name' | 'contact_mobile' | 'contact_email';
  label: string;
  rules: readonly Rule<unknown>[];
  keyboardType?: TextInputProps['keyboardType'];
};

const EMAIL = /^[A-Za-z\d]+([_.][A-Za-z\d]+)*@([A-Za-z\d-]+\.)+[A-Za-z]{2,6}$/;

const rows: readonly ContactRow[] = [
  {name: 'contact_name', label: '姓名', rules: [required('姓名是必填项'), notTooLong]},
  {
    name: 'contact_mobile',
    label: '手机号',
    rules: [required('手机号是必填项'), matches(/^1[3-9]\d{9}$/, '手机号输入有误')],
    keyboardType: 'phone',
  },
  {
    name: 'contact_email',
    label: '邮箱',
    rules: [required('邮箱是必填项'), matches(EMAIL, '邮箱输入有误'), notTooLong],
    keyboardType: 'email-address',
  },
];

export const ContactSection = ({form}: SectionProps) => (
  <FormSection title="联系人信息">
    {rows.map(({name, label, rules, keyboardType}) => (
      <Field key={name} form={form} name={name} rules={rules}>
        {({onChange, ...field}) => (
          <TextRow
            required
            alignRight
            label={label}
            placeholder={`请输入联系人${label}`}
            keyboardType={keyboardType}
            {...field}
            onChange={text => {
              onChange(text);
              void form.check(name);
            }}
          />
        )}
      </Field>
    ))}
  </FormSection>
);
