import {useRequest} from '@library/shared/data';
import {ChoiceRow, Field, required} from '@library/shared/forms';
import {call, listOf} from '@library/shared/http';
import {isSameValue} from '@library/shared/pickers';
import {useState} from 'react';
import {useSelector} from 'react-redux';
import {reportApi} from '../../api/report';
import {isInPublicDepartment} from '../../report/choices';
import type {ReportForm} from '../../report/values';
import type {CrmState} from '../../store';
import {loadHelp} from './rows';

const rules = [required('品牌信息为必选项')];
type Brand = {label: string; value: number | string};
const none: readonly Brand[] = [];

/** The customer's brands, of those that are known of his company. */
export function BrandsField({form, customerName}: {form: ReportForm; customerName: string}) {
  const isRequired = useSelector(({user}: CrmState) => isInPublicDepartment(user.userInfo));
  // What the form starts with is about the company that it starts with.
  const [firstName] = useState(customerName);
  const brands = useRequest({
    request: async signal => {
      const isFirst = customerName === firstName;
      if (!isFirst) form.preset({customer_brands: undefined});
      const fields = {customer_name: customerName};
      const answer = await call(reportApi.getCustomerBrand, fields, {quiet: true, signal});
      const offered = listOf<{name: string; id: Brand['value']}>(answer?.suggestCustomerBrands).map(
        ({name, id}) => ({label: name, value: id}),
      );
      const chosen = form.get('customer_brands');
      const kept = chosen?.filter(({value}) => offered.some(brand => isSameValue(brand.value, value)));
      if (kept?.length !== chosen?.length && !signal.aborted) form.preset({customer_brands: kept});
      return offered;
    },
    defaultData: none,
    trigger: [customerName],
  });
  return (
    <Field form={form} name="customer_brands" rules={isRequired ? rules : undefined}>
      {({value = none, onChange, fault}) => (
        <ChoiceRow
          multiple
          alignRight
          required={isRequired}
          label="品牌信息"
          placeholder="请选择品牌信息"
          disabled={brands.loading}
          // What was chosen brings its names along.
          options={brands.data.length > 0 ? brands.data : value}
          value={value.map(brand => brand.value)}
          content={value.map(({label}) => label).join('、')}
          fault={fault}
          help={loadHelp(brands, '品牌信息类型数据请求中...')}
          sheet={{title: '品牌信息类型', selectAllText: '全选', minHeight: 400, maxHeight: 560}}
          onChange={(_values, chosen) => onChange(chosen.map(({label, value: id}) => ({label, value: id})))}
        />
      )}
    </Field>
  );
}
