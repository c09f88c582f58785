import {useRequest} from '@library/shared/data';
import {Field, required, useFormValue} from '@library/shared/forms';
import {call, listOf} from '@library/shared/http';
import {FormRow, FormSection} from '@library/shared/ui';
import {useSelector} from 'react-redux';
import {commonApi, type DictionaryItem} from '../../api/customers';
import {leadsTo} from '../../report/choices';
import type {CrmState} from '../../store';
import {BrandsField} from './BrandsField';
import {loadHelp, TreeChoice} from './rows';
import type {SectionProps} from './sections';

const rules = [required('行业为必选项')];
const none: readonly DictionaryItem[] = [];

/** The customer's brands, and its industry, which depends on the chosen business lines. */
export function IndustrySection({form}: SectionProps) {
  const saleId = useSelector(({user}: CrmState) => user.userInfo.auth_employee.employee_id);
  const customerName = useFormValue(form, ({customer_name_info}) => customer_name_info?.customer_name);
  const product_ids = useFormValue(form, values => values.product_ids);
  const hasLines = !!product_ids?.length;
  const industries = useRequest({
    request: async signal => {
      const fields = {report_page_type: 1, sale_id: saleId ?? '', product_ids: product_ids ?? []} as const;
      const answer = await call(commonApi.getReportIndustryTree, fields, {quiet: true, signal});
      const tree = listOf<DictionaryItem>(answer && 'items' in answer ? answer.items : answer);
      const isOffered = leadsTo(tree, form.get('industry') ?? []);
      if (!isOffered && !signal.aborted) form.preset({industry: undefined});
      return tree;
    },
    defaultData: none,
    trigger: [saleId, product_ids],
    skip: !hasLines,
    keepData: true,
  });
  const help = hasLines && loadHelp(industries, '行业数据请求中...');
  return (
    <FormSection>
      {!!customerName && <BrandsField form={form} customerName={customerName} />}
      <Field form={form} name="industry" rules={rules}>
        {({value, onChange, fault}) => (
          <FormRow required label="行业" right={null} warning={help ? undefined : fault} help={help}>
            <TreeChoice
              title="行业"
              placeholder="请选择"
              options={industries.data}
              valueKey="key"
              labelKey="value"
              disabled={hasLines && industries.isLoading}
              value={value}
              onChange={onChange}
            />
          </FormRow>
        )}
      </Field>
    </FormSection>
  );
}
