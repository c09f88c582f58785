import {Field, required, type Rule} from '@library/shared/forms';
import {FormRow, RadioOptions, type RadioOptionsProps} from '@library/shared/ui';
import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {TextInput} from 'vantel';
import type {Id} from '../../api/bd';
import type {Tree} from '../../components/tree';
import type {CustomerForm} from './model';
import {LABEL_WIDTH} from './labelWidth';
import {TreeField} from './TreeField';

type RowProps = {form: CustomerForm; label: string; disabled?: boolean};

type TextRowProps = RowProps & {
  name: 'companyName' | 'qualificationCode' | 'operator' | 'accountID' | 'jintra';
  rules?: readonly Rule<any, any>[];
  isRequired?: boolean;
  /** What the back end found wrong, or has to say. */
  refusal?: string | undefined;
  notice?: ReactNode;
  onTyped?: (text: string) => void;
};

export const TextRow = ({
  form,
  name,
  label,
  rules,
  isRequired = false,
  disabled = false,
  refusal,
  notice,
  onTyped,
}: TextRowProps) => (
  <Field form={form} name={name} {...(rules && {rules})}>
    {({value, onChange, fault}) => (
      <FormRow
        labelWidth={LABEL_WIDTH}
        required={isRequired}
        label={label}
        right={null}
        warning={fault ?? refusal ?? ''}
        help={notice}
      >
        <TextInput
          accessibilityLabel={label}
          placeholder={`请输入${label}`}
          disabled={disabled}
          value={String(value)}
          style={[styles.input, disabled && styles.locked]}
          onChange={onTyped ?? onChange}
        />
      </FormRow>
    )}
  </Field>
);

type ChoiceRowProps = RowProps & {
  name: 'companyType' | 'storeCategory' | 'accountType';
  options: RadioOptionsProps<number>['options'];
  onChosen?: (value: number) => void;
};

export const ChoiceRow = ({form, name, label, options, disabled = false, onChosen}: ChoiceRowProps) => (
  <Field form={form} name={name}>
    {({value, onChange}) => (
      <FormRow labelWidth={LABEL_WIDTH} required label={label} right={null}>
        <RadioOptions options={options} value={value} disabled={disabled} onChange={onChosen ?? onChange} />
      </FormRow>
    )}
  </Field>
);

const treeRules: Record<'provinceCity' | 'industries', readonly Rule<readonly Id[]>[]> = {
  provinceCity: [required('请选择省市')],
  industries: [required('请选择行业')],
};

type TreeRowProps = RowProps & {name: keyof typeof treeRules; tree: Tree};

export const TreeRow = ({form, name, label, tree, disabled = false}: TreeRowProps) => (
  <Field form={form} name={name} rules={treeRules[name]}>
    {({value, onChange, fault}) => (
      <TreeField {...{label, tree, value, disabled, onChange}} warning={fault ?? ''} />
    )}
  </Field>
);

const styles = StyleSheet.create({input: {flex: 1}, locked: {opacity: 0.5}});
