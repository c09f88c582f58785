import {useState} from 'react';
import {View} from 'react-native';
import type {CaseProps} from '../../tools/gallery/case';
import {Button} from '../Button/Button';
import {CheckBox} from '../CheckBox/CheckBox';
import {Select} from '../Select/Select';
import {TextInput} from '../TextInput/TextInput';
import {Form} from './Form';

const required = {required: {value: true, message: '请完善必填选项'}};
const trades = [
  {label: '餐饮', value: 1},
  {label: '零售', value: 2},
];

export const states = () => (
  <Form>
    <Form.Field name="plain" label="公司名称" required>
      <TextInput placeholder="请输入" />
    </Form.Field>
    <Form.Field name="off" label="客户编号" disabled initialValue="1024">
      <TextInput />
    </Form.Field>
    <Form.Field name="line" label="业务线" help="业务线数据请求中..." validateStatus="validating">
      <TextInput placeholder="请选择" />
    </Form.Field>
    <Form.Field name="warned" label="预算" help="预算偏高" validateStatus="warning" extra="单位：元">
      <TextInput placeholder="请输入" />
    </Form.Field>
    <Form.Field name="wrong" label="邮箱" help="邮箱格式有误" validateStatus="error">
      <TextInput placeholder="请输入" />
    </Form.Field>
  </Form>
);

export function submit({log}: CaseProps) {
  const form = Form.useForm();
  return (
    <Form
      form={form}
      onFinish={values => log('onFinish', values)}
      onFinishFailed={errors => log('onFinishFailed', errors)}
    >
      <Form.Field name="company" label="公司名称" required rules={required}>
        <TextInput placeholder="请输入" />
      </Form.Field>
      <Form.Field name="contact.phone" label="手机号" required rules={required}>
        <TextInput keyboardType="phone" placeholder="请输入" />
      </Form.Field>
      <Form.Field name="trade" label="行业" underLine={false}>
        <Select options={trades} />
      </Form.Field>
      <View style={{flexDirection: 'row', gap: 12}}>
        <Button title="提交" onPress={() => void form.submit()} />
        <Button
          type="outline"
          title="重置"
          onPress={() => form.reset({company: '晨光面馆', contact: {phone: '13812345678'}})}
        />
      </View>
    </Form>
  );
}

/** The page is drawn anew at every report, and writes the starting list anew each time. */
export function redrawn({log}: CaseProps) {
  const [, setCount] = useState(0);
  return (
    <Form layout="vertical">
      <Form.Field name="trades" label="行业" initialValue={[1]}>
        <CheckBox
          data={trades}
          onChange={values => {
            setCount(count => count + 1);
            log('onChange', values);
          }}
        />
      </Form.Field>
    </Form>
  );
}
