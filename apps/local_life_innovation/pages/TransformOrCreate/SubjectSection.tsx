import {useFormValue} from '@library/shared/forms';
import {FormSection} from '@library/shared/ui';
import type {SubjectNotice, SubjectVerdict} from './checks';
import {companyNameRules, creditCodeRules} from './checks';
import {RadioField, TextField} from './fields';
import {COMPANY_TYPE, companyOptions, type CustomerForm} from './model';
import {CompanyNameAlreadyInPublic, CompanyNameDescription} from './notices';

const notices = {
  unregistered: <CompanyNameDescription />,
  inPublicSea: <CompanyNameAlreadyInPublic />,
} satisfies Record<SubjectNotice, unknown>;

type SubjectSectionProps = {
  form: CustomerForm;
  disabled: boolean;
  verdict: Pick<SubjectVerdict, 'notice' | 'refusal'>;
};

/** The company or the shopkeeper behind the customer. */
export function SubjectSection({form, disabled, verdict: {notice, refusal}}: SubjectSectionProps) {
  const isCompany = useFormValue(form, ({companyType}) => companyType === COMPANY_TYPE.BUSINESS);
  const judged = {refusal, notice: notice && notices[notice]};
  /** Changes the credit code. A name that was found for the former code is cleared. */
  const typeCode = (qualificationCode: string) => {
    const isFound = form.get('operator') === form.get('individual_info')?.operator;
    form.set({qualificationCode, ...(isFound && {operator: ''})});
  };
  return (
    <FormSection>
      <RadioField
        form={form}
        name="companyType"
        label="主体类型"
        options={companyOptions}
        disabled={disabled}
      />
      {isCompany ? (
        <TextField
          {...judged}
          required
          form={form}
          name="companyName"
          label="公司名称"
          rules={companyNameRules}
          disabled={disabled}
        />
      ) : (
        <>
          <TextField
            {...judged}
            required
            form={form}
            name="qualificationCode"
            label="统一社会信用代码"
            rules={creditCodeRules}
            disabled={disabled}
            onTyped={typeCode}
          />
          <TextField form={form} name="operator" label="经营者" disabled={disabled} />
        </>
      )}
    </FormSection>
  );
}
