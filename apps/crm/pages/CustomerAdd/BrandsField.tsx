import {useRequest} from '@library/shared/data';
import {ChoiceRow, Field, required} from '@library/shared/forms';
import {call, listOf} from '@library/shared/http';
import {isSameValue} from '@library/shared/pickers';
import {useRef} from 'react';
import {useSelector} from 'react-redux';
import {reportApi} from '../../api/report';
import {isInPublicDepartment} from '../../report/choices';
import type {ReportForm} from '../../report/values';
import type {CrmState} from '../../store';
import {loadHelp} from './rows';

const rules = [required('品牌信息为必选项')];
type Brand = {label: string; value: number | string};
const none: readonly Brand[] = [];
const distinct = (brands: readonly Brand[]) =>
  brands.filter((brand, at) => brands.findIndex(({value}) => isSameValue(value, brand.value)) === at);

/** The customer's brands, chosen from those of the company. Those that the form begins with stay in any case. */
export function BrandsField({form, customerName}: {form: ReportForm; customerName: string}) {
  const isRequired = useSelector(({user}: CrmState) => isInPublicDepartment(user.userInfo));
  const company = useRef(customerName);
  const brands = useRequest({
    request: async signal => {
      if (company.current !== customerName) form.preset({customer_brands: undefined});
      company.current = customerName;
      const fields = {customer_name: customerName};
      const answer = await call(reportApi.getCustomerBrand, fields, {quiet: true, signal});
      const suggested = listOf<{name: string; id: Brand['value']}>(answer?.suggestCustomerBrands).map(
        ({name, id}): Brand => ({label: name, value: id}),
      );
      return [...suggested, ...(form.get('customer_brands') ?? none)];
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
          disabled={brands.isLoading}
          options={distinct([...brands.data, ...value])}
          value={value.map(brand => brand.value)}
          content={value.map(({label}) => label).join('、')}
          fault={fault}
          help={loadHelp(brands, '品牌信息类型数据请求中...')}
          sheet={{
            title: '品牌信息类型',
            selectAllText: '全选',
            minHeight: 400,
            maxHeight: 560,
            load: brands.state,
          }}
          onChange={(_values, chosen) => onChange(chosen.map(({label, value: id}) => ({label, value: id})))}
        />
      )}
    </Field>
  );
}
