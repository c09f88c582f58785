import {takeTurn} from '@library/core/turns';
import {PERMISSIONS} from '@platform/permissions';
import {requestPermission} from './requestPermission';

export {PERMISSIONS} from '@platform/permissions';
export type {PermissionName, PermissionStatus} from '@platform/permissions';
export {PermissionModal, type PermissionTip, withPermissionBanner} from './PermissionModal';
export {
  type PermissionAnswer,
  type PermissionRequest,
  REFUSED_FOR_GOOD,
  requestPermission,
} from './requestPermission';

/** Asks for the permissions that the app needs in any case, after the first page is there. */
export async function requestAppPermission() {
  const endTurn = await takeTurn();
  const answers = await requestPermission({
    permission: PERMISSIONS.phoneState,
    requestByUser: false,
    tip: {title: '设备权限使用说明', description: '用于识别设备、进行信息推送和安全保证等功能'},
  }).finally(endTurn);
  console.log('requestAppPermission', answers);
  return answers;
}
