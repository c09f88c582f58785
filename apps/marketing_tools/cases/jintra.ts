import {openLink} from '@library/common/links';
import {Toast} from 'vantel';
import {settings} from '../settings';

/** Opens a page of Jintra. Not every phone has that app. */
export async function openJintra(page = '') {
  const hasOpened = await openLink(settings.jintraScheme + page).catch(() => false);
  if (!hasOpened) Toast.show('请您先安装Jintra');
}
