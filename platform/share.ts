import {Clipboard} from './clipboard';
import {plainPath, readFile} from './files';
import {openSystemDialog, textElement, USER_LEFT} from './systemDialog';
import {ToastAndroid} from './toast';

/** The content to share, and the app that gets it. */
export type ShareOptions = {
  mode?: 'text' | 'image' | 'WebPage' | 'mini_app';
  type: string;
  title?: string;
  text?: string;
  url?: string;
  image?: string;
  thumbImage?: string;
  timeLineImage?: string;
  miniAppPath?: string;
};

const channels = new Map([
  ['weixin', '微信'],
  ['timeline', '朋友圈'],
  ['tirrel', 'Tirrel'],
  ['jintra', 'Jintra'],
  ['wework', '企业微信'],
]);

const textOf = ({title, text, url}: ShareOptions) => [title, text, url].filter(Boolean).join('\n');

/** Other apps don't run in a browser, so a card shows the user what they would get. */
function showCard(channel: string, options: ShareOptions) {
  const {dialog, close} = openSystemDialog('system-alert system-share', () => close());
  dialog.addEventListener(USER_LEFT, close);
  dialog.append(textElement('h2', `分享到${channel}`));
  const card = document.createElement('article');
  const picture = options.image || options.thumbImage || options.timeLineImage;
  if (picture) card.append(Object.assign(document.createElement('img'), {src: plainPath(picture), alt: ''}));
  const address = (options.mode === 'mini_app' && options.miniAppPath) || options.url;
  for (const line of [options.title, options.text, address]) {
    if (line) card.append(textElement('p', line));
  }
  const button = textElement('button', '关闭');
  button.addEventListener('click', close);
  const row = document.createElement('footer');
  row.append(button);
  dialog.append(card, textElement('small', '浏览器里没有该应用，内容未发送'), row);
}

async function openShareSheet(options: ShareOptions) {
  const {mode, title, text, url, image} = options;
  const files = mode === 'image' && image ? [await pictureFile(image)] : undefined;
  if (files && !navigator.canShare?.({files})) return showCard('其他应用', options);
  try {
    await navigator.share(files ? {files} : {title, text, url});
  } catch (error) {
    const {name} = error as Error;
    // Browsers open the share sheet only shortly after a tap. If making the picture took longer, the card is shown.
    if (name === 'NotAllowedError') showCard('其他应用', options);
    // The user has closed the sheet.
    else if (name !== 'AbortError') throw error;
  }
}

async function fetchPicture(address: string) {
  const answer = await fetch(address);
  if (!answer.ok) throw new Error(`The picture can't be fetched (${answer.status})`);
  return answer.blob();
}

async function pictureFile(address: string) {
  const content = address.startsWith('http') ? await fetchPicture(address) : await readFile(address);
  const kind = content.type.split('/')[1] ?? 'png';
  return new File([content], `picture.${kind}`, {type: content.type});
}

const tellFailure = (message: string) => (error: unknown) => {
  console.warn(message, error);
  ToastAndroid.show(message, ToastAndroid.SHORT);
};

export const Share = {
  /** Doesn't wait for the user to finish. */
  share(options: ShareOptions) {
    const {type} = options;
    if (type === 'copy') {
      Clipboard.setString(options.url || textOf(options)).catch(tellFailure('复制失败'));
    } else if (type === 'system' && 'share' in navigator) {
      openShareSheet(options).catch(tellFailure('分享失败'));
    } else if (type === 'system') showCard('其他应用', options);
    else if (channels.has(type)) showCard(channels.get(type) ?? '', options);
    else console.warn(`Nothing can be shared to "${type}"`);
  },
};
