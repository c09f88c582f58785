import {settings} from '@library/common/config';
import {autoLogin, userInstance} from '@library/common/session';
import {Toast} from 'vantel';
import {EditableValueRow} from '../widgets/EditableValueRow';

/** Lets a tester go on with another session. */
export function SessionKeyPanel({refresh}: {refresh: () => void}) {
  const token = userInstance.getToken();

  const take = async (next: string) => {
    try {
      await userInstance.setToken(next);
      return true;
    } catch {
      Toast.error('保存失败');
      return false;
    } finally {
      refresh();
    }
  };

  const signInWith = async (next: string) => {
    if (!next) return;
    if (next === userInstance.getToken()) Toast.info('无修改');
    else if (await take(next)) await autoLogin();
  };

  return (
    <EditableValueRow
      isSecret
      data={{key: 'Session-Key', value: token}}
      emptyText="暂无"
      extraButtons={[
        {
          text: '管理员登录(慎用)',
          onPress: () => void (settings.adminTestSession && take(settings.adminTestSession)),
        },
        {text: 'MockLogin(需在登录页使用)', onPress: text => void signInWith(text)},
      ]}
      onValueChange={text => void take(text)}
    />
  );
}
