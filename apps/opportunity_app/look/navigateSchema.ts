import {openLink} from '@library/common/links';

/** Opens a link that came with data: the app's own pages, or whatever the phone has for it. */
export async function navigateSchema(link: string): Promise<void> {
  try {
    await openLink(link);
  } catch {
    console.log('首页点击跳转失败', link);
  }
}
