import {appSettings} from '@library/common/config';

/** For sales. */
const settings = appSettings({
  /** The pictures of the employee directory. */
  directoryPictures: 'https://directory.pellumo.example/avatars',
});

/** Stands ready: an employee's picture in the directory. Pages show the newer one of `EmployeeAvatar`. */
export const getAvatarOld = (employeeId: number | string): string =>
  `${settings.directoryPictures}/${encodeURIComponent(employeeId)}?format=120x120.png`;
