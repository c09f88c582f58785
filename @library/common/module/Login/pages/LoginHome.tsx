import {safeArea} from '@platform/safeArea';
import {useState} from 'react';
import {Pressable, StyleSheet, TextInput} from 'react-native';
import {Text, type Theme, Toast, useTheme, View} from 'vantel';
import {signInFailure, type SignInStep, startSignIn} from '../signInSteps';

/** The page of a signed-out app: an account and a password, then, for most accounts, a code. */
export function LoginHome() {
  const looks = useTheme(loginLooks);
  const [account, setAccount] = useState('');
  const [password, setPassword] = useState('');
  const [code, setCode] = useState('');
  const [step, setStep] = useState<SignInStep | null>(null);
  const [isBusy, setIsBusy] = useState(false);

  function startAnew() {
    setStep(null);
    setPassword('');
    setCode('');
  }

  async function goOn() {
    if (isBusy) return;
    setIsBusy(true);
    try {
      const current = step ?? (await startSignIn(account.trim(), password));
      if (current.needsCode && !step) return setStep(current);
      await current.finish(code.trim());
      startAnew();
    } catch (error) {
      Toast.error(signInFailure(error));
    } finally {
      setIsBusy(false);
    }
  }

  return (
    <View style={looks.page}>
      <Text style={looks.title}>欢迎使用Pellumo</Text>
      <TextInput
        style={[looks.field, step && looks.settled]}
        placeholder="账号、邮箱或手机号"
        value={account}
        onChangeText={setAccount}
        editable={!step}
        autoCapitalize="none"
        autoComplete="username"
      />
      {step ? (
        <TextInput
          key="code"
          style={looks.field}
          placeholder="验证码"
          value={code}
          onChangeText={setCode}
          onSubmitEditing={goOn}
          keyboardType="number-pad"
          autoComplete="sms-otp"
          autoFocus
        />
      ) : (
        <TextInput
          key="password"
          style={looks.field}
          placeholder="密码"
          value={password}
          onChangeText={setPassword}
          onSubmitEditing={goOn}
          autoComplete="password"
          secureTextEntry
        />
      )}
      <Pressable style={[looks.button, isBusy && looks.busy]} accessibilityRole="button" onPress={goOn}>
        <Text style={looks.buttonText}>登录</Text>
      </Pressable>
      {step && (
        <Pressable accessibilityRole="button" onPress={startAnew}>
          <Text style={looks.link}>换个账号</Text>
        </Pressable>
      )}
    </View>
  );
}

const loginLooks = (theme: Theme) =>
  StyleSheet.create({
    page: {
      flex: 1,
      gap: theme.margin_sm,
      padding: theme.margin_xl,
      paddingTop: safeArea.top + 96,
      backgroundColor: theme.color_bg_white,
    },
    title: {
      marginBottom: theme.margin_lg,
      color: theme.color_text_title,
      fontSize: theme.font_size_h0,
      fontWeight: theme.font_weight_semibold,
    },
    field: {
      height: 48,
      paddingHorizontal: theme.padding_lg,
      borderRadius: theme.border_radius_md,
      backgroundColor: theme.grey_2,
      color: theme.color_text_base,
      fontSize: theme.font_size_base,
    },
    settled: {color: theme.color_text_content},
    button: {
      alignItems: 'center',
      justifyContent: 'center',
      height: 48,
      marginTop: theme.margin_xs,
      borderRadius: theme.border_radius_md,
      backgroundColor: theme.color_primary_normal,
    },
    busy: {backgroundColor: theme.color_primary_disabled},
    buttonText: {color: theme.color_text_white, fontSize: theme.font_size_subTitle},
    link: {alignSelf: 'center', color: theme.color_text_content, fontSize: theme.font_size_subContent},
  });
