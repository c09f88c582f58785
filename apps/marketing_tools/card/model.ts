import {userInstance} from '@library/common/session';
import type {BusinessCard} from '../api';
import {toolImage} from '../constants/addresses';

/** The `employeeType` of who works for an agent. */
const EXTERNAL = 1;

/** Whether somebody works for an agent: the signed-in employee, or the one whose card it is. */
export const isExternal = (
  {employeeType}: {employeeType?: number | string | undefined} = userInstance.getInfo(),
) => Number(employeeType) === EXTERNAL;

/** Customers can reach him by phone and in WeChat. */
export const isComplete = ({mobilePhone, weixinNo, weixinQrCode}: BusinessCard) =>
  !!mobilePhone && !!weixinNo && !!weixinQrCode;

/** The address of the picture that comes with a card; empty where the company's picture of the employee stands in. */
export function cardPicture({profilePicture, avatarUrl, employeeType}: BusinessCard): string {
  if (profilePicture) return toolImage(profilePicture);
  return (isExternal({employeeType}) && avatarUrl) || '';
}

/** The address of the picture on the signed-in employee's own card; empty where there is none. */
const avatarOf = (card: BusinessCard) =>
  cardPicture(card) || (isExternal(card) ? '' : (userInstance.getUserAvatar() ?? ''));

/** What the face of the signed-in employee's own card shows. */
export const ownFace = ({employeeName, mobilePhone, ...card}: BusinessCard = {}) => ({
  ...card,
  name: employeeName,
  mobile: mobilePhone,
  avatar: avatarOf(card),
  employeeType: userInstance.getInfo().employeeType,
});
