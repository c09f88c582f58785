import adAccount from '../assets/adAccount.svg';
import corribAccount from '../assets/corribAccount.svg';
import hesselAccount from '../assets/hesselAccount.svg';
import merrinAccount from '../assets/merrinAccount.svg';

/** The business lines in which accounts advertise, by the back ends' codes. Back ends may send others, too. */
export const BIZ_LINE_MAP = {ad: 0, merrin: 80, corrib: 3, hessel: 10089} as const;

export const ACCOUNT_ICON_MAP: Readonly<Record<number, string>> = {
  [BIZ_LINE_MAP.ad]: adAccount,
  [BIZ_LINE_MAP.merrin]: merrinAccount,
  [BIZ_LINE_MAP.corrib]: corribAccount,
  [BIZ_LINE_MAP.hessel]: hesselAccount,
};
