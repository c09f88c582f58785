import {userInstance} from '@library/common/session';
import type {Action} from '@library/core/store';
import {Toast} from 'vantel';
import {MAX_TOP_NUMBER} from '../constants';
import {collectMessageDisturbToggle, collectMessageTopToggle} from '../tracking';
import {actions, messagePageOf} from './slice';
import type {PrivateConversation, SettingChange} from './types';

type Store = {getState(): unknown; dispatch(action: Action): unknown};
type SettingType = SettingChange['setType'];

export function collectToggle({isTop, isNoDisturb}: Partial<PrivateConversation>, setType: SettingType) {
  if (setType === 'top') collectMessageTopToggle(isTop ? '取消置顶' : '置顶');
  else collectMessageDisturbToggle(isNoDisturb ? '免打扰关闭' : '免打扰开启');
}

/** Requests the opposite setting. False if too many conversations are pinned already. */
export function toggle(
  {getState, dispatch}: Store,
  conversation: Partial<PrivateConversation>,
  setType: SettingType,
): boolean {
  const {businessLineId, dialogId, clientId = '', isTop, isNoDisturb} = conversation;
  const {messageTopList} = messagePageOf(getState() as object);
  if (setType === 'top' && isTop === 0 && messageTopList.length >= MAX_TOP_NUMBER) {
    Toast.info(`抱歉~最多置顶${MAX_TOP_NUMBER}位联系人~`);
    return false;
  }
  const {employeeId = 0} = userInstance.getInfo();
  const wish = setType === 'top' ? {isTop: isTop ? 0 : 1} : {isNoDisturb: isNoDisturb ? 0 : 1};
  dispatch(actions.setMessageSetting({businessLineId, dialogId, clientId, employeeId, setType, ...wish}));
  return true;
}
