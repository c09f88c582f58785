import {openTirrelChatById} from '@library/common/links';
import {Toast} from 'vantel';

const OPENED = 1;
const refusals: Readonly<Record<number, string>> = {
  [-2100]: '暂时没有该销售的Tirrel信息哦~',
  [-2101]: '该销售已离职~',
};

/** Opens the messenger's chat with a colleague, or tells the user why that fails. True if it is open. */
export async function openChat(employeeId: number | string): Promise<boolean> {
  const {code} = await openTirrelChatById(employeeId).catch(() => ({code: 0}));
  if (code !== OPENED) Toast.info(refusals[code] ?? '打开Tirrel失败~');
  return code === OPENED;
}
