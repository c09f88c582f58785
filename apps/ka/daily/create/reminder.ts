import {appStorage} from '@library/common/session';
import {REMIND_LEADER} from '../model/content';

const KEY = 'sendLeaderSelected';

/** Whether the office messenger tells those who get a report: what the user has chosen last, and no at first. */
export const loadReminder = async () =>
  (await appStorage.getItem(KEY).catch(() => null)) === REMIND_LEADER.REMIND;

export const rememberReminder = (isWanted: boolean) =>
  void appStorage.setItem(KEY, isWanted ? REMIND_LEADER.REMIND : REMIND_LEADER.SILENT).catch(() => {});
