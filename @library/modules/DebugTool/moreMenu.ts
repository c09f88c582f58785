import {AppManager, HotUpgradeManager} from '@library/common/nativeServices';
import {appStorage, userInstance} from '@library/common/session';
import appEventBus, {DEBUG_TOOL_RESET_BTN_KEY} from '@library/core/eventBus';
import {Toast} from 'vantel';
import {DialogSelectWithPromise} from './widgets/dialogs';

function signOut() {
  if (userInstance.getToken()) appEventBus.appLogout();
  else Toast.info('无需登出');
}

const entries: readonly {label: string; run: () => unknown}[] = [
  {
    label: '重置 App',
    run() {
      appEventBus.emit(DEBUG_TOOL_RESET_BTN_KEY);
      Toast.info('结束 App 后台后重启即可重置配置（缓存除外）');
    },
  },
  {label: '清除所有缓存(慎用)', run: () => appStorage.clear().catch(() => {})},
  {label: '快速登出 App', run: signOut},
  {label: '重载 App(慎用)', run: () => AppManager.reload()},
  {
    label: '清除热更新缓存',
    run: () =>
      HotUpgradeManager.clearCache().then(
        () => Toast.success('成功'),
        () => {},
      ),
  },
];

export async function openMoreMenu() {
  const chosen = await DialogSelectWithPromise({
    options: entries.map(({label}, value) => ({label, value})),
    defaultSelect: 0,
  });
  entries[chosen ?? -1]?.run();
}
