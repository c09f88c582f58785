import {userInstance} from '@library/common/session';
import type {ImageStyle, StyleProp} from 'react-native';
import {Avatar} from 'vantel';

export type EmployeeAvatarProps = {
  employeeId: number | string;
  /** In the place of the employee's own: the picture of a group, or one that came along. */
  picture?: string;
  /** Instead of the usual one. */
  fallback?: string;
  size?: number;
  style?: StyleProp<ImageStyle>;
};

/** An employee's picture, or the usual one where there is none. */
export function EmployeeAvatar({employeeId, picture, fallback, size = 36, style}: EmployeeAvatarProps) {
  const uri = picture ?? (employeeId ? userInstance.getUserAvatarById(employeeId) : '');
  return (
    <Avatar
      key={uri}
      source={uri ? {uri} : undefined}
      fallback={fallback === undefined ? undefined : {uri: fallback}}
      style={[{width: size, height: size, borderRadius: size / 2}, style]}
    />
  );
}
