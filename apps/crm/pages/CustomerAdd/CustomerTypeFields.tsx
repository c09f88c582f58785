import {useRequest} from '@library/shared/data';
import {ChoiceRow, Field, required, useFormValue} from '@library/shared/forms';
import {call, listOf} from '@library/shared/http';
import {isSameValue} from '@library/shared/pickers';
import {FormRow} from '@library/shared/ui';
import {commonApi, type DictionaryItem, type TypeNode} from '../../api/customers';
import {getCustomerTypeName, getInitialCustomerType, getInitialProductLines} from '../../report/choices';
import {loadHelp, placeholderFor, TreeChoice} from './rows';
import type {BasicInfoProps} from './sections';

const rules = [required('请完善必填选项')];
const noTypes: readonly TypeNode[] = [];
const noLines: readonly DictionaryItem[] = [];

/**
 * The customer's type and business lines. At first all lines of the type are chosen. An existing customer gets only
 * lines that it already has, so none if those are no longer offered.
 */
export function CustomerTypeFields({form, saleId, isNameLocked, onCustomerTypeChange}: BasicInfoProps) {
  const types = useRequest({
    request: async signal => {
      const fields = {report_page_type: 1, sale_ids: saleId === undefined ? [] : [saleId]} as const;
      const answer = await call(commonApi.getCustomerTypeList, fields, {quiet: true, signal});
      const tree = listOf<TypeNode>(answer?.items);
      if (signal.aborted) return tree;
      const known = form.get('customer_type') ?? [];
      const usual = isNameLocked ? [] : getInitialCustomerType(tree);
      const type = getCustomerTypeName(tree, known) ? known : usual;
      form.preset({customer_type: type});
      onCustomerTypeChange(getCustomerTypeName(tree, type) ?? '');
      return tree;
    },
    defaultData: noTypes,
    trigger: [saleId],
  });

  const customer_type = useFormValue(form, values => values.customer_type) ?? [];
  const canLoadLines = !types.isLoading && customer_type.length > 0;
  const lines = useRequest({
    request: async signal => {
      const answer = await call(
        commonApi.productTree,
        {customer_info: {}, customer_type, mode: 1, report_page_type: 1, sale_id: saleId ?? ''},
        {quiet: true, signal},
      );
      const tree = listOf<DictionaryItem>(answer?.items);
      if (signal.aborted) return tree;
      const all = getInitialProductLines(tree);
      const known = form.get('product_ids');
      const offered = (known ?? []).filter(line => all.some(one => isSameValue(one, line)));
      const isKept = offered.length > 0 || (known && isNameLocked);
      form.preset({product_ids: isKept ? offered : all});
      return tree;
    },
    defaultData: noLines,
    trigger: [customer_type, saleId],
    skip: !canLoadLines,
  });
  const areLinesLoading = canLoadLines && lines.isLoading;

  const options = types.data.flatMap(({value, children}) =>
    (children ?? []).map(child => ({label: child.label, value: `${value},${child.value}`})),
  );
  const chooseType = (chosen: string) => {
    if (chosen === customer_type.join()) return;
    const type = chosen.split(',').map(Number);
    // The new type may not offer the lines of the former one.
    form.set({customer_type: type, product_ids: undefined});
    onCustomerTypeChange(getCustomerTypeName(types.data, type) ?? '');
  };
  return (
    <>
      <Field form={form} name="customer_type" rules={rules}>
        {({fault}) => (
          <ChoiceRow
            required
            alignRight
            label="客户类型"
            placeholder={placeholderFor(customer_type, '请选择')}
            disabled={types.isLoading}
            options={options}
            value={customer_type.join()}
            fault={fault}
            help={loadHelp(types, '客户类型数据请求中...')}
            sheet={{isCentred: true, title: undefined, load: types.state}}
            onChange={chooseType}
          />
        )}
      </Field>
      <Field form={form} name="product_ids" rules={rules}>
        {({value, onChange, fault}) => (
          <FormRow
            required
            label="业务线"
            right={null}
            warning={fault}
            help={canLoadLines && loadHelp(lines, '业务线数据请求中...')}
          >
            <TreeChoice
              useSelectAll
              title="业务线"
              placeholder="请选择业务线"
              mode="multi-circle"
              options={lines.data}
              valueKey="key"
              labelKey="value"
              disabled={areLinesLoading}
              value={value}
              onChange={onChange}
            />
          </FormRow>
        )}
      </Field>
    </>
  );
}
