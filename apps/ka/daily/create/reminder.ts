import {appStorage} from '@library/common/session';
import {REMIND_LEADER} from '../model/content';

const KEY = 'sendLeaderSelected';

/** Whether the office messenger tells a report's receivers: the user's last choice, and no at first. */
export const loadReminder = async () =>
  (await appStorage.getItem(KEY).catch(() => null)) === REMIND_LEADER.REMIND;

export const rememberReminder = (isWanted: boolean) =>
  void appStorage.setItem(KEY, isWanted ? REMIND_LEADER.REMIND : REMIND_LEADER.SILENT).catch(() => {});
