/*
 * Shows forms in typical situations, each exported function being one case for the gallery. The
 * components come from `useKit` at drawing time, so a case isn't tied to one version of the kit.
 * Cases that report something do so through `log`.
 */
import {useEffect, useState} from 'react';
import {View} from 'react-native';
import type {CaseProps} from '../../tools/gallery/case';
import {regions} from '../Cascader/regions.sample';
import {useKit} from '../../tools/gallery/kits';

/**
 * Kept outside the components so that it stays the same object: a field hands its rules to the
 * form again whenever their identity changes.
 */
const required = {required: {value: true, message: '请完善必填选项'}};
const trades = [
  {label: '餐饮', value: 1},
  {label: '零售', value: 2},
];

/**
 * The looks a field can have without any check. `required` draws just the star here, and the
 * messages come from `help` and `validateStatus`, as no field has rules.
 */
export const states = () => {
  const {Form, TextInput} = useKit();
  return (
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
};

/**
 * The form is made by the page, so that the buttons can reach it. Submitted empty, it logs faults
 * for `company` and, nested, for `contact.phone`. The reset passes its values in the same nested
 * shape; `trade` isn't among them and goes back to its initial empty value.
 */
export function submit({log}: CaseProps) {
  const {Button, Form, Select, TextInput} = useKit();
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
  const {CheckBox, Form} = useKit();
  // The count itself isn't read: setting it only serves to draw the page anew.
  const [, setCount] = useState(0);
  return (
    <Form layout="vertical">
      <Form.Field name="trades" label="行业" initialValue={[1]}>
        <CheckBox
          data={trades}
          onChange={values => {
            // The redraw writes a new `[1]`. The field compares starts by content, so the choice
            // stays; compared by identity, it would start again at each report.
            setCount(count => count + 1);
            log('onChange', values);
          }}
        />
      </Form.Field>
    </Form>
  );
}

/** All kinds of controls in a drawer, under a page that draws itself anew ten times a second. */
export function inDrawer({log}: CaseProps) {
  const {Button, Cascader, CheckBox, Drawer, Form, Radio, Stepper, Switch, TextInput} = useKit();
  // Made outside the drawer, so what was entered doesn't depend on the drawer keeping its children
  // mounted.
  const form = Form.useForm();
  const [isOpen, setOpen] = useState(false);
  const [, setTicks] = useState(0);
  useEffect(() => {
    // The clock runs only while the drawer is open; closing it or leaving the page clears the
    // interval.
    if (!isOpen) return;
    const clock = setInterval(() => setTicks(ticks => ticks + 1), 100);
    return () => clearInterval(clock);
  }, [isOpen]);
  // The starts differ in type on purpose of the controls: a list, a text, a boolean, and the
  // default empty text where none is given. Only `name` has a rule; saving without it logs
  // nothing, as there is no `onFinishFailed`.
  return (
    <>
      <Button title="填写" onPress={() => setOpen(true)} />
      <Drawer
        fullScreen
        drawerPosition="bottom"
        drawerHeight={680}
        visible={isOpen}
        onMaskPress={() => setOpen(false)}
      >
        <View style={{padding: 16}}>
          <Form form={form} onFinish={values => log('onFinish', values)}>
            <Form.Field name="name" label="姓名" rules={required}>
              <TextInput placeholder="姓名" />
            </Form.Field>
            <Form.Field name="region" label="地区">
              <Cascader title="选择地区" placeholder="请选择" options={regions} />
            </Form.Field>
            <Form.Field name="trades" label="行业" initialValue={[]}>
              <CheckBox data={trades} />
            </Form.Field>
            <Form.Field name="main" label="主营">
              <Radio data={trades} />
            </Form.Field>
            <Form.Field name="count" label="门店数" initialValue="1">
              <Stepper />
            </Form.Field>
            <Form.Field name="open" label="营业中" initialValue={false}>
              <Switch accessibilityLabel="通知" />
            </Form.Field>
            <Button title="保存" onPress={() => void form.submit()} />
          </Form>
        </View>
      </Drawer>
    </>
  );
}
