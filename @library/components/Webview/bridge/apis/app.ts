import {OstrelAppId, OstrelAppName} from '@library/common/constants/identity';
import {
  Clipboard,
  DeviceUtils,
  Share,
  type ShareOptions,
  StatusBarUtils,
} from '@library/common/nativeServices';
import {withoutSession} from '@library/common/security/makerUrl';
import {userInstance} from '@library/common/session';
import {networkAccess} from '@platform/network';
import {Platform, StatusBar} from 'react-native';
import {getBarStyle} from '../barStyle';
import {ApiCode, ApiError, invalidParams, isText} from '../codes';
import {getModuleEvaluation, updateModuleLikeStatus} from '../moduleLikes';
import {appPermissions, jsbRequestPermission} from '../permission';
import type {BridgeApiTable} from '../types';

/** Unreadable ids are empty. The install id is only given together with the device id. */
async function readIds() {
  const deviceId = await DeviceUtils.getDeviceId().catch(() => '');
  return {deviceId, installId: deviceId && (await DeviceUtils.getInstallId().catch(() => ''))};
}

const idText = (id: unknown) => (id === undefined || id === null ? '' : String(id));

function getUserInfo() {
  const user = userInstance.getInfo();
  const {avatarUrl, departmentName, country, province, city, sequence, subSequence} = user;
  return {
    userId: idText(user.employeeId),
    fakeId: idText(user.fakeId),
    userName: user.employeeName,
    userEmail: user.employeeEmail,
    userType: user.employeeType,
    avatarUrl,
    departmentName,
    country,
    province,
    city,
    sequence,
    subSequence,
  };
}

const failed = (message: string) => new ApiError(ApiCode.FAILED, message);

/** Functions about the app, its user and the phone. */
export const appApis: BridgeApiTable = {
  getAppInfo: async () => ({
    ...(await readIds()),
    platform: Platform.OS,
    appVersion: DeviceUtils.getAppVersion(),
    appId: String(OstrelAppId),
    appName: 'Pellumo',
    appKey: OstrelAppName,
    channel: 'local',
    access: networkAccess(),
  }),
  getUserInfo,
  getStatusBarHeight: () => ({height: StatusBarUtils.getStatusBarHeight()}),
  setStatusBarStyle: params => StatusBar.setBarStyle(getBarStyle(params?.style)),

  async getClipboard() {
    try {
      return {content: await Clipboard.getString()};
    } catch {
      throw failed('Failed to read clipboard');
    }
  },
  async setClipboard(params) {
    if (!isText(params?.content)) throw invalidParams();
    try {
      // The text may be the page's own address, which contains the session.
      await Clipboard.setString(withoutSession(params.content));
    } catch {
      throw failed('Failed to write clipboard');
    }
  },
  share(options: ShareOptions) {
    try {
      Share.share(options);
    } catch (error) {
      throw failed((error as Error).message || 'share failed');
    }
  },

  requestAppPermission(params) {
    const group = appPermissions.get(params?.permission);
    if (!group) throw invalidParams();
    return jsbRequestPermission(group, params.modal);
  },
  likeModule(params) {
    if (!params?.moduleKey || (params.likeStatus ?? undefined) === undefined) throw invalidParams();
    return updateModuleLikeStatus(params);
  },
  getModuleLikeStatus: getModuleEvaluation,

  async triggerEventAndOpenPemble({eventId, extraParams}) {
    const {PembleSdk} = await import('@library/common/surveys');
    return PembleSdk.triggerEventAndOpen(eventId, {extraParams});
  },
};
