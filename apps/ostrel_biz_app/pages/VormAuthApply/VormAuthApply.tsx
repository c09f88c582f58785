import {Container} from '@library/components';
import {usePageInFront, usePageNavigation} from '@library/core/navigation';
import {useOneAtATime, useRequest} from '@library/shared/data';
import {failureText, isCancelled} from '@library/shared/http';
import {OptionField} from '@library/shared/pickers';
import {PickerField, useWorkToast} from '@library/shared/ui';
import {useState} from 'react';
import {KeyboardAvoidingView, StyleSheet} from 'react-native';
import {Button, Form, type FormInstance, Text, TextInput, type Theme, Toast, useTheme, View} from 'vantel';
import {
  ApplyResultStatus,
  type AuthApplyForm,
  authApi,
  type AuthRoleOption,
  expireEnumOptions,
} from './authApi';
import {RolePickerDrawer} from './RolePickerDrawer';
import {collectSubmitAuthApplyBtnPress} from './tracking';

const REASON_LENGTH = 100;

const required = {required: true};

const namesOf = (roles?: readonly AuthRoleOption[] | '') => (roles || []).map(({value}) => value).join('、');

const none: readonly AuthRoleOption[] = [];

/** Sends an application, one at a time, and shows its result. */
function useApplication() {
  const {navigateNext} = usePageNavigation<'ostrel_biz_app'>();
  const {check: isInFront} = usePageInFront();
  const during = useWorkToast();
  const [apply] = useOneAtATime(
    async (form: AuthApplyForm) => {
      if (form.roles.length === 0) return;
      collectSubmitAuthApplyBtnPress();
      const result = await during('提交申请中', authApi.apply(form)).then(
        () => ({status: ApplyResultStatus.Success, message: ''}),
        // If there is no reason, the next page says what to do.
        error =>
          isCancelled(error) ? undefined : {status: ApplyResultStatus.Error, message: failureText(error, '')},
      );
      if (!result) return;
      if (isInFront()) navigateNext({routeName: 'VormAuthApplyResult', params: result});
      // If the user has left the page, a toast still tells him the result.
      else if (result.status === ApplyResultStatus.Success) Toast.success('提交成功');
      else Toast.error('提交失败');
    },
    {sendsPage: true},
  );
  return apply;
}

function ApplyPage({form}: {form: FormInstance}) {
  const looks = useTheme(applyLooks);
  const roleList = useRequest({request: authApi.getRoles, defaultData: none, trigger: []});
  const [isPicking, setPicking] = useState(false);
  const apply = useApplication();
  const {roles = [], expires = '', reason = ''} = form.watch() as Partial<AuthApplyForm>;
  const isComplete = roles.length > 0 && expires !== '' && reason !== '';

  return (
    <Container title="权限申请" style={looks.page} routeName="ostrel_biz_app_VormAuthApply">
      <KeyboardAvoidingView style={looks.body} behavior="position">
        <Form name="vorm-auth-form" form={form} onFinish={values => void apply(values as AuthApplyForm)}>
          <Form.Field name="roles" label="角色权限" required rules={required}>
            <PickerField text={namesOf(roles)} onPress={() => setPicking(true)} />
          </Form.Field>
          <Form.Field name="expires" label="有效期" required rules={required}>
            <OptionField isCentred options={expireEnumOptions} />
          </Form.Field>
          <Form.Field
            name="reason"
            label="申请原因"
            required
            rules={required}
            underLine={false}
            style={looks.reasonField}
          >
            <TextInput multiline maxLength={REASON_LENGTH} placeholder="请填写" style={looks.reason} />
          </Form.Field>
        </Form>
        <Text style={looks.counter}>{`${reason.length}/${REASON_LENGTH}`}</Text>
        <View style={looks.submit}>
          <Button title="提交申请" disabled={!isComplete} onPress={() => void form.submit()} />
        </View>
      </KeyboardAvoidingView>
      <RolePickerDrawer
        visible={isPicking}
        options={roleList.data}
        state={roleList.state}
        defaultValue={roles || []}
        onCancelPress={() => setPicking(false)}
        onConfirmPress={chosen => {
          setPicking(false);
          form.setValue('roles', chosen);
        }}
      />
    </Container>
  );
}

/** The form in which a user without rights applies for them. */
export const VormAuthApply = Form.createForm(ApplyPage);

const applyLooks = (theme: Theme) =>
  StyleSheet.create({
    page: {backgroundColor: theme.color_bg_white},
    body: {flex: 1, paddingHorizontal: 16},
    reasonField: {alignItems: 'flex-start'},
    reason: {height: 94, maxHeight: 94},
    counter: {color: theme.color_text_placeholder, fontSize: theme.font_size_tip, textAlign: 'right'},
    submit: {marginTop: 24},
  });
