import {AppAfterLoginSetting} from '@library/common/session';
import {useCallback, useEffect, useState} from 'react';
import {Toast} from 'vantel';
import {DialogSelectWithPromise} from '../widgets/dialogs';
import {ActionRow} from '../widgets/rows';

type Setting = Awaited<ReturnType<typeof AppAfterLoginSetting.getCurrSetting>>;

const EXPLANATION =
  '这部分会使用本地缓存来做记录。在未设置的情况下，会走常规的 App 登录和跳转流程。请对此部分稍做了解后，再进行使用。';

/** Lets a tester choose the micro-app that opens after the sign-in instead of the first tab. */
export function AppAfterLoginPanel({refresh}: {refresh: () => void}) {
  const [setting, setSetting] = useState<Setting>();
  const read = useCallback(() => AppAfterLoginSetting.getCurrSetting().then(setSetting, () => {}), []);
  useEffect(() => void read(), [read]);

  const remember = async (appKey: string, notice: string) => {
    try {
      await AppAfterLoginSetting.remember(appKey);
      Toast.success(notice);
    } catch {
      Toast.error('保存失败');
    }
    await read();
  };

  const choose = async () => {
    const chosen = await DialogSelectWithPromise<string | number>({
      title: '登录后跳转的 App',
      size: 'lg',
      subTitle: EXPLANATION,
      options: AppAfterLoginSetting.getAppOptions(),
      defaultSelect: setting?.code || -1,
      extraButtons: [
        {text: 'clear', textStyle: {color: 'red'}, onPress: () => void remember('', '已清除选择')},
      ],
    });
    if (typeof chosen !== 'string' || !chosen) return;
    await remember(chosen, '成功！下次登录时生效');
    refresh();
  };

  return (
    <ActionRow
      title="登录后 App 跳转"
      action={setting?.tips ?? ''}
      actionStyle={setting?.style}
      onPress={() => void choose()}
    />
  );
}
