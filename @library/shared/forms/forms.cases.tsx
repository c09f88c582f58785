import {Button, TextInput, Toast} from 'vantel';
import type {CaseProps} from '../../../tools/gallery/case';
import {OptionSheet} from '../pickers';
import {FormRow} from '../ui';
import {useState} from 'react';
import {Field, firstFault, matches, NumberInput, required, useForm} from '.';

type Visit = {customer: string; phone: string; budget?: number; types: readonly number[]};

const types = ['品牌', '竞价', '小店'].map((label, at) => ({label, value: at + 1}));
const phoneRules = [
  required('请填写手机号'),
  matches(/^1\d{10}$/, '手机号格式错误'),
  async (phone: string) => {
    await new Promise(done => setTimeout(done, 300));
    return phone.endsWith('0') ? '手机号为空号' : undefined;
  },
];
const typeRules = [required('请选择业务线')];
const customerRules = [required('请填写客户名称')];

export function visit({log}: CaseProps) {
  const form = useForm<Visit>({customer: '', phone: '', types: []});
  const [isOpen, setOpen] = useState(false);
  const submit = async () => {
    const fault = await firstFault(form);
    if (fault) Toast.info(fault.message);
    else log('submit', form.values());
  };
  return (
    <>
      <Field form={form} name="customer" rules={customerRules}>
        {({value, onChange, fault}) => (
          <FormRow required label="客户名称" right={null} warning={fault}>
            <TextInput placeholder="请输入" value={value} onChange={onChange} />
          </FormRow>
        )}
      </Field>
      <Field form={form} name="types" rules={typeRules}>
        {({value, onChange, fault}) => (
          <>
            <FormRow
              required
              label="业务线"
              warning={fault}
              content={types.filter(type => value.includes(type.value)).map(({label}) => label)}
              onPress={() => setOpen(true)}
            />
            <OptionSheet
              multiple
              title="业务线"
              visible={isOpen}
              options={types}
              value={value}
              onClose={() => setOpen(false)}
              onConfirm={onChange}
            />
          </>
        )}
      </Field>
      <Field form={form} name="phone" rules={phoneRules}>
        {({value, onChange, fault, isChecking, onBlur}) => (
          <FormRow required label="手机号" right={isChecking ? '校验中...' : null} warning={fault}>
            <TextInput placeholder="请输入手机号" value={value} onChange={onChange} onBlur={onBlur} />
          </FormRow>
        )}
      </Field>
      <Field form={form} name="budget">
        {({value, onChange}) => (
          <FormRow label="预算" right="万元">
            <NumberInput placeholder="请输入预算" value={value} onChange={onChange} />
          </FormRow>
        )}
      </Field>
      <FormRow label="创建人" content="王芳" disabled />
      <Button title="提交" onPress={() => void submit()} />
    </>
  );
}
