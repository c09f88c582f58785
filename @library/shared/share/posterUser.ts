import {userInstance} from '@library/common/session';

/** What posters take from an employee's card. Pictures are ids of files. */
export type PosterCard = {
  employeeId?: number;
  employeeName?: string;
  position?: string;
  company?: string;
  profilePicture?: string;
  /** The address of an agent's picture, whom the company has none of. */
  avatarUrl?: string;
  weixinQrCode?: string;
};

/** An employee as posters show him. */
export type PosterUser = {
  name: string;
  position: string;
  company: string;
  avatar: string;
  /** The picture of his own code in WeChat, if he has given one. */
  qrcode: string;
};

/** The signed-in employee, whose usual picture stands for a missing one. */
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
