import {LawsCheckbox} from '@library/components/Laws';
import {useState} from 'react';
import {Alert} from 'react-native';
import {Divider} from 'vantel';
import {CodeInput} from '../components/CodeInput';
import {PasswordInput} from '../components/fields';
import {FormPage} from '../components/FormPage';
import {LoginButton} from '../components/LoginButton';

export function SetPassword() {
  const [password, setPassword] = useState('');
  return (
    <FormPage title="请设置登录密码">
      <PasswordInput value={password} placeholder="请输入新密码" onTextChange={setPassword} />
      <LoginButton title="登录" disabled />
      <LawsCheckbox />
      <Divider type="text">更多登录方式</Divider>
    </FormPage>
  );
}

export const OTPVerify = () => (
  <FormPage title="OTP 验证" subtitle="请输入您的 OTP 验证码">
    <CodeInput autoFocus submit={() => Alert.alert('opt done')} />
    <LawsCheckbox />
  </FormPage>
);

export const RegisterHelp = () => (
  <FormPage
    title="注册帮助"
    subtitle="Norrvik员工无需注册，可直接登录。渠道伙伴请联系接口人，完成邮件邀请注册。"
  >
    {null}
  </FormPage>
);
