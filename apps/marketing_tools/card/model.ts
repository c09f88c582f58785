import {userInstance} from '@library/common/session';
import type {BusinessCard} from '../api';
import {toolImage} from '../constants/addresses';

/** The `employeeType` of an agent's employees. */
const EXTERNAL = 1;

/** Whether an employee works for an agent: that of a card, or the signed-in one. */
export const isExternal = (
  {employeeType}: {employeeType?: number | string | undefined} = userInstance.getInfo(),
) => Number(employeeType) === EXTERNAL;

/** Whether customers can reach the employee by phone and in WeChat. */
export const isComplete = ({mobilePhone, weixinNo, weixinQrCode}: BusinessCard) =>
  !!mobilePhone && !!weixinNo && !!weixinQrCode;

/** The address of the card's own picture; empty if the company's picture of the employee is used. */
export function cardPicture({profilePicture, avatarUrl, employeeType}: BusinessCard): string {
  if (profilePicture) return toolImage(profilePicture);
  return (isExternal({employeeType}) && avatarUrl) || '';
}

/** The address of the picture on the signed-in employee's own card; empty where there is none. */
const avatarOf = (card: BusinessCard) =>
  cardPicture(card) || (isExternal(card) ? '' : (userInstance.getUserAvatar() ?? ''));

/** The props for the face of the signed-in employee's own card. */
export const ownFace = ({employeeName, mobilePhone, ...card}: BusinessCard = {}) => ({
  ...card,
  name: employeeName,
  mobile: mobilePhone,
  avatar: avatarOf(card),
  employeeType: userInstance.getInfo().employeeType,
});
