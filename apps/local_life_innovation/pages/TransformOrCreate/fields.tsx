import type {Id} from '@library/core/id';
import {Field, RadioRow, type RadioRowProps, required, type Rule, TextRow} from '@library/shared/forms';
import type {ReactNode} from 'react';
import type {Tree} from '../../components/tree';
import {LABEL_WIDTH} from './labelWidth';
import type {CustomerForm} from './model';
import {TreeRow} from './TreeRow';

type FieldProps = {form: CustomerForm; label: string; disabled?: boolean};

type TextFieldProps = FieldProps & {
  name: 'companyName' | 'qualificationCode' | 'operator' | 'accountID' | 'jintra';
  rules?: readonly Rule<any, any>[];
  required?: boolean;
  /** The back end's objection, or its hint. */
  refusal?: string | undefined;
  notice?: ReactNode;
  onTyped?: (text: string) => void;
};

export const TextField = ({form, name, rules, label, refusal, notice, onTyped, ...row}: TextFieldProps) => (
  <Field form={form} name={name} {...(rules && {rules})}>
    {({value, onChange, fault}) => (
      <TextRow
        {...row}
        labelWidth={LABEL_WIDTH}
        label={label}
        // Several lines, because companies have long names.
        multiline={name === 'companyName'}
        placeholder={`请输入${label}`}
        value={String(value)}
        fault={fault ?? refusal}
        help={notice}
        onChange={text => (onTyped ?? onChange)(text.replaceAll('\n', ''))}
      />
    )}
  </Field>
);

type RadioFieldProps = FieldProps & {
  name: 'companyType' | 'storeCategory' | 'accountType';
  options: RadioRowProps<number>['options'];
  onChosen?: (value: number) => void;
};

export const RadioField = ({form, name, onChosen, ...row}: RadioFieldProps) => (
  <Field form={form} name={name}>
    {({value, onChange}) => (
      <RadioRow required labelWidth={LABEL_WIDTH} {...row} value={value} onChange={onChosen ?? onChange} />
    )}
  </Field>
);

const treeRules: Record<'provinceCity' | 'industries', readonly Rule<readonly Id[]>[]> = {
  provinceCity: [required('请选择省市')],
  industries: [required('请选择行业')],
};

type TreeFieldProps = FieldProps & {name: keyof typeof treeRules; tree: Tree};

export const TreeField = ({form, name, label, tree, disabled = false}: TreeFieldProps) => (
  <Field form={form} name={name} rules={treeRules[name]}>
    {({value, onChange, fault}) => (
      <TreeRow {...{label, tree, value, disabled, onChange}} warning={fault ?? ''} />
    )}
  </Field>
);
