import type {Id} from '@library/core/id';
import {usePageNavigation} from '@library/core/navigation';
import {useRequest} from '@library/shared/data';
import {ChoiceRow, Field, type FormModel, required, useFormValue} from '@library/shared/forms';
import {call, tellFailure} from '@library/shared/http';
import {labelOf} from '@library/shared/pickers';
import {FormRow, FormSection} from '@library/shared/ui';
import {useEffect, useState} from 'react';
import {
  CustomerSubject,
  InputForm,
  PopularizeLink,
  RadioCircle,
  RegisterTrademarkProtected,
} from '../../LocalLifeKit';
import {industryOfProduct} from '../../merchants/industryOfProduct';
import type {SameCustomerForm} from '../../sameCustomer/model';
import {
  type AccountMerchant,
  type AccountValues,
  customerTypeOf,
  industryOf,
  isPersonal,
} from './accountBody';
import type {AccountRules} from './accountRules';
import {accountApi} from './api';
import {CompanyRow} from './CompanyRow';
import {
  certificatesOf,
  COMPANY,
  customerTypes,
  firstCertificateOf,
  marketingAreas,
  subjectTypes,
} from './options';

type AccountForm = FormModel<AccountValues>;

type Props = {
  id: Id;
  merchant: AccountMerchant;
  form: AccountForm;
  sameCustomer: SameCustomerForm;
  rules: AccountRules;
};

const locationRules = [required('请输入所在地')];
const industryRules = [required('请选择行业')];
const scopeRules = [required('请填写营销区域')];
const brandRules = [required('请输入品牌/事业部名称')];

/** The sections about the customer: its company, its certificate, and the products that it advertises. */
export function CustomerSections({id, merchant, form, sameCustomer, rules}: Props) {
  const name = merchant.opportunity_name ?? '';
  const {data: isKnownCompany} = useRequest({
    request: async () =>
      (await call(accountApi.companyType, {company_name: name, opportunity_id: id}))
        ?.company_name_validated === true,
    defaultData: false,
    trigger: [id, name],
    onError: tellFailure,
  });
  const {data: hasHistory} = useRequest({
    request: async () =>
      (await call(accountApi.history, {name, opportunity_id: id}))?.has_adv_history === true,
    defaultData: false,
    trigger: [id, name],
  });
  useEffect(() => {
    if (isKnownCompany && form.get('subject_type') !== COMPANY) form.set(subjectValues(COMPANY));
  }, [isKnownCompany, form]);

  return (
    <>
      <FormSection title="基本信息">
        <FormRow
          alignRight
          disabled
          label="客户类型"
          content={labelOf(customerTypes, customerTypeOf(merchant))}
        />
        <CompanyRow form={form} merchantName={name} />
        {hasHistory && (
          <InputForm
            form={form}
            name="advertiser_id"
            label="广告主账号（邮箱）"
            labelWidth={150}
            keyboardType="email-address"
            rules={rules.advertiser}
          />
        )}
        <Field form={form} name="location" rules={locationRules}>
          {({value, fault}) => (
            <>
              {['所在地', '营业执照注册地'].map(label => (
                <FormRow
                  key={label}
                  alignRight
                  required
                  disabled
                  label={label}
                  placeholder="请输入所在地"
                  content={value}
                  warning={fault}
                />
              ))}
            </>
          )}
        </Field>
      </FormSection>
      <CertificateSection form={form} rules={rules} isKnownCompany={isKnownCompany} />
      <FormSection title="同一客户信息">
        <CustomerSubject uploadRequired form={sameCustomer} companyName={name} />
        <PopularizeLink form={sameCustomer} />
        <RegisterTrademarkProtected uploadRequired form={sameCustomer} />
      </FormSection>
      <OtherSection form={form} isPersonal={isPersonal(merchant)} />
    </>
  );
}

const subjectValues = (subject_type: string) => ({
  subject_type,
  qualification_type: firstCertificateOf(subject_type),
});

type CertificateProps = Pick<Props, 'form' | 'rules'> & {isKnownCompany: boolean};

function CertificateSection({form, rules, isKnownCompany}: CertificateProps) {
  const subject = useFormValue(form, ({subject_type}) => subject_type);
  const checkNumber = () => {
    if (form.get('qualification_code')) void form.check('qualification_code');
  };
  return (
    <FormSection title="客户证件类型">
      <RadioCircle
        label="客户主体类型"
        options={subjectTypes}
        value={subject}
        disabled={isKnownCompany}
        onChange={next => {
          form.set(subjectValues(next));
          checkNumber();
        }}
      />
      <Field form={form} name="qualification_type" rules={rules.certificateType}>
        {({onChange, ...field}) => (
          <ChoiceRow
            alignRight
            required
            label="客户证件类型"
            placeholder="请选择客户类别"
            options={certificatesOf(subject)}
            numberOfLines={2}
            {...field}
            onChange={next => {
              onChange(next);
              checkNumber();
            }}
          />
        )}
      </Field>
      <InputForm
        required
        form={form}
        name="qualification_code"
        label="客户证件编号"
        rules={rules.certificate}
      />
    </FormSection>
  );
}

function OtherSection({form, isPersonal: isPerson}: {form: AccountForm; isPersonal: boolean}) {
  const {navigateNext} = usePageNavigation<'local_life'>();
  const [findIndustry] = useState(() =>
    industryOfProduct(form, answer => {
      const industry = industryOf(answer);
      // An empty product has no industry, so the present one stays.
      if (industry || form.get('main_product')) form.set({industry});
    }),
  );
  return (
    <FormSection title="其他信息">
      <InputForm
        form={form}
        name="main_product"
        label="主营产品"
        labelWidth={90}
        placeholder="根据主营产品识别行业信息"
        onLeft={() => void findIndustry()}
      />
      <Field form={form} name="industry" rules={industryRules}>
        {({value, onChange, fault}) => (
          <FormRow
            alignRight
            required
            label="行业"
            content={value?.[1].name}
            warning={fault}
            onPress={() =>
              navigateNext({
                routeName: 'ItemSelect',
                params: {type: 1, onChange: (group, item) => onChange([group, item])},
              })
            }
          />
        )}
      </Field>
      <Field form={form} name="scope" rules={scopeRules}>
        {field => <ChoiceRow alignRight required label="营销区域" options={marketingAreas} {...field} />}
      </Field>
      <InputForm form={form} name="abbreviation" label="客户简称" />
      <InputForm
        required={isPerson}
        form={form}
        name="sub_name"
        label="品牌/事业部"
        rules={isPerson ? brandRules : undefined}
      />
      <InputForm form={form} name="address" label="客户地址" />
    </FormSection>
  );
}
