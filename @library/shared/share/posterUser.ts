import {userInstance} from '@library/common/session';

/** The fields of an employee's business card that posters use. Pictures are ids of files. */
export type PosterCard = {
  employeeId?: number;
  employeeName?: string;
  position?: string;
  company?: string;
  profilePicture?: string;
  /** The address of an agent's picture. Agents have none in the company's directory. */
  avatarUrl?: string;
  weixinQrCode?: string;
};

/** An employee as he appears on posters. */
export type PosterUser = {
  name: string;
  position: string;
  company: string;
  avatar: string;
  /** The picture of his WeChat code; empty if he has uploaded none. */
  qrcode: string;
};

/** The signed-in employee. Without a picture on his card he gets the one from the company's directory. */
export async function posterUserOf(
  card: PosterCard | null | undefined,
  pictureAddress: (fileId: string) => string,
): Promise<PosterUser> {
  const {
    employeeName = '',
    position = '',
    company = '',
    profilePicture,
    avatarUrl,
    weixinQrCode,
  } = card ?? {};
  const {employeeId, employeeType} = userInstance.getInfo();
  return {
    name: employeeName,
    position,
    company,
    avatar: profilePicture
      ? pictureAddress(profilePicture)
      : (Number(employeeType) === 1 && avatarUrl) ||
        (await userInstance.getUserAvatarNotRedirect(employeeId)),
    qrcode: weixinQrCode ? pictureAddress(weixinQrCode) : '',
  };
}
