import {microAppRegister} from '@library/core/appManager';
import {colors} from 'vantel';
import {DebugSettings} from '../config/debugSettings';
import appStorage from './storage';

const key = DebugSettings.getDebugToolConstants().user_select_app_after_login_storage_key;

/** The micro-app that opens after the sign-in instead of the first tab, for users with the debug tools. */
export const AppAfterLoginSetting = {
  key,
  getSwitch: DebugSettings.getDebugSwitch,
  get: async () => (await appStorage.getItem(key)) ?? '',
  remember: (appKey: string) => appStorage.setItem(key, appKey),
  clear: () => void appStorage.setItem(key, '').catch(() => {}),

  async getCurrSetting() {
    const code = await AppAfterLoginSetting.get();
    return code
      ? {code, style: {color: colors.primary_6}, tips: `已设置「${code}」`}
      : {code, style: {color: '#999'}, tips: '当前未设置'};
  },

  getAppOptions: () =>
    microAppRegister
      .filter(({type}) => type === 'micro')
      .map(({name, name_alias}) => ({label: `${name}「${name_alias}」`, value: name})),
};
