import {Button, Toast} from 'vantel';
import type {CaseProps} from '../../../tools/gallery/case';
import {FormLook, type FormLookValue, FormRow} from '../ui';
import {ChoiceRow, Field, firstFault, matches, NumberInput, RadioRow, required, TextRow, useForm} from '.';

type Visit = {
  customer: string;
  phone: string;
  budget?: number;
  types: readonly number[];
  way?: number;
  remark: string;
};

const types = ['品牌', '竞价', '小店'].map((label, at) => ({label, value: at + 1}));
const ways = ['上门', '电话'].map((label, at) => ({label, value: at + 1}));
const phoneRules = [
  required('请填写手机号'),
  matches(/^1\d{10}$/, '手机号格式错误'),
  async (phone: string) => {
    await new Promise(done => setTimeout(done, 300));
    return phone.endsWith('0') ? '手机号为空号' : undefined;
  },
];
const typeRules = [required('请选择业务线')];
const wayRules = [required('请选择拜访方式')];
const customerRules = [required('请填写客户名称')];

export function visit({log}: CaseProps) {
  const form = useForm<Visit>({customer: '', phone: '', types: [], remark: ''});
  const submit = async () => {
    const fault = await firstFault(form);
    if (fault) Toast.info(fault.message);
    else log('submit', form.values());
  };
  return (
    <>
      <Field form={form} name="customer" rules={customerRules}>
        {field => <TextRow required label="客户名称" {...field} />}
      </Field>
      <Field form={form} name="types" rules={typeRules}>
        {field => <ChoiceRow multiple required label="业务线" options={types} {...field} />}
      </Field>
      <Field form={form} name="way" rules={wayRules}>
        {field => <RadioRow required label="拜访方式" options={ways} {...field} />}
      </Field>
      <Field form={form} name="phone" rules={phoneRules}>
        {field => <TextRow required label="手机号" placeholder="请输入手机号" {...field} />}
      </Field>
      <Field form={form} name="budget">
        {({value, onChange}) => (
          <FormRow label="预算" right="万元">
            <NumberInput placeholder="请输入预算" value={value} onChange={onChange} />
          </FormRow>
        )}
      </Field>
      <Field form={form} name="remark">
        {field => <TextRow multiline label="备注" minHeight={60} {...field} />}
      </Field>
      <FormRow label="创建人" content="王芳" disabled />
      <Button title="提交" onPress={() => void submit()} />
    </>
  );
}

const marks = ['behind', 'before', 'atEnd'] satisfies readonly FormLookValue['mark'][];

export const looks = () =>
  marks.map(mark => (
    <FormLook key={mark} value={{mark, hasSmallArrow: mark === 'before'}}>
      <FormRow required label="客户名称" content="晨光美妆" onPress={() => {}} />
      <FormRow required label="客户经营的主要商品和服务" onPress={() => {}} />
    </FormLook>
  ));
