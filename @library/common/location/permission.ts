import {Platform} from 'react-native';
import {PERMISSIONS, requestPermission} from '../permissions';

/** Fails with the reason if the app doesn't get the permission. */
export async function requestLocationPermission(description?: string, requestByUser?: boolean) {
  const tip = description ? {title: '地理位置权限使用说明', description} : undefined;
  const answers = await requestPermission(
    Platform.OS === 'android'
      ? [
          {permission: PERMISSIONS.coarseLocation, tip, requestByUser},
          {permission: PERMISSIONS.fineLocation, tip, requestByUser},
        ]
      : // An iPhone says itself why the app asks, and how often it may.
        {permission: PERMISSIONS.fineLocation, requestByUser: requestByUser ?? true},
  );
  const refused = answers.find(({result}) => !result);
  if (refused) throw refused.reason;
}
