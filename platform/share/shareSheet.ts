// What goes to other apps. Only the user can choose one, in the phone's share sheet.
import {ask} from '../dialogs/alert';
import {pictureFile, plainPath, readFile} from '../files';
import {atItsAddress} from '../links';
import type {ShareOptions} from '.';
import {openSystemDialog, textElement, USER_LEFT} from '../dialogs/systemDialog';
import {ToastAndroid} from '../dialogs/toast';
import {isIPhone, isRealPhone} from '../device/whichPhone';

const openAtNextTap = (content: ShareData, label: string) =>
  new Promise<void>((resolve, reject) => {
    const open = () => void navigator.share(content).then(resolve, reject);
    const {dialog, close} = ask({
      title: content.title ?? '',
      message: '内容已准备好',
      buttons: [
        {text: '取消', onPress: () => resolve()},
        {text: label, onPress: open},
      ],
      options: {cancelable: true},
    });
    dialog.addEventListener(USER_LEFT, close);
  });

/**
 * Opens the share sheet, and ends when the user has closed it. Nobody may wait for that: iPhones don't tell it of each
 * way to close the sheet. `label` names what he does there.
 */
export async function openSheet(content: ShareData, label = '分享') {
  try {
    await navigator.share(content).catch((error: Error) => {
      // Browsers open the sheet only within five seconds of a tap.
      if (error.name === 'NotAllowedError') return openAtNextTap(content, label);
      throw error;
    });
  } catch (error) {
    const {name} = error as Error;
    // The sheet is open already, for a second tap, or the phone hasn't told of its end.
    if (name === 'InvalidStateError')
      ToastAndroid.show('如果没有出现分享窗口，请重新打开应用后再试', ToastAndroid.SHORT);
    // Otherwise the user has closed the sheet.
    else if (name !== 'AbortError') throw error;
  }
}

/** Shows what another app would get, and why it doesn't. */
function showCard(channel: string, options: ShareOptions, reason: string) {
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
  dialog.append(card, textElement('small', `${reason}，内容未发送`), row);
}

const LONGEST_FETCH = 60_000;

async function fetchPicture(address: string) {
  ToastAndroid.show('图片加载中...', ToastAndroid.LONG);
  const answer = await fetch(address, {signal: AbortSignal.timeout(LONGEST_FETCH)});
  if (!answer.ok) throw new Error(`The picture can't be fetched (${answer.status})`);
  return answer.blob();
}

const readPicture = async (address: string) =>
  pictureFile(await (/^(https?|data):/i.test(address) ? fetchPicture(address) : readFile(address)));

function pageOf({title, text, url, miniAppPath = ''}: ShareOptions): ShareData {
  // A mini program that shows a web page has its address in the path, and `url` may be its picture.
  const page = new URLSearchParams(miniAppPath.split('?')[1]).get('url') || url;
  const words = [...new Set([title, text])].filter(Boolean).join('\n');
  // Phones would also open the sheet for an empty text.
  if (!page) return words ? {text: words} : {};
  // Android's apps get no title, and on iPhones some chat apps refuse a link that has a text beside it.
  return {title, url: atItsAddress(page), ...(!isIPhone && {text: words})};
}

/** Hands the content to the app that the user chooses, which needn't be the one whose button he has pressed. */
export async function sendTo(channel: string, options: ShareOptions) {
  const {mode, type, image, file = image} = options;
  const refuse = (reason: string) => showCard(channel, options, reason);
  // A computer has none of these apps, but may have a sheet for its own.
  const reason = isRealPhone ? '浏览器不能分享这些内容' : '浏览器里没有该应用';
  if (!navigator.canShare || (!isRealPhone && type !== 'system')) return refuse(reason);
  let content = pageOf(options);
  if (mode === 'image' && file) {
    try {
      // Alone: beside a text or a link, apps leave the picture out.
      content = {files: [await readPicture(file)]};
    } catch (error) {
      console.warn(error);
      return refuse('图片读取失败');
    }
  }
  if (!navigator.canShare(content)) return refuse(reason);
  await openSheet(content);
}
