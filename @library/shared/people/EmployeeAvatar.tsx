import {userInstance} from '@library/common/session';
import type {ImageStyle, StyleProp} from 'react-native';
import {Avatar} from 'vantel';

export type EmployeeAvatarProps = {
  employeeId: number | string;
  /** A picture that replaces the employee's own, such as that of a group. */
  picture?: string;
  /** Replaces the usual picture for people without one. */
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
