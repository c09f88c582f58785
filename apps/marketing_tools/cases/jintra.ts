import {settings} from '@library/common/config';
import {openLink} from '@library/common/links';
import {Toast} from 'vantel';

/** Opens a page in the app Jintra, which not every phone has. */
export async function openJintra(page = '') {
  const hasOpened = await openLink(settings.jintraScheme + page).catch(() => false);
  if (!hasOpened) Toast.show('请您先安装Jintra');
}
