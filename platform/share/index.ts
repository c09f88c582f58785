import {Clipboard} from '../clipboard';
import {ToastAndroid} from '../dialogs/toast';
import {isIPhone} from '../device/whichPhone';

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
  /** The picture as a file of the phone, which needn't be fetched as `image` may. */
  file?: string;
};

const channels = new Map([
  ['weixin', '微信'],
  ['timeline', '朋友圈'],
  ['tirrel', 'Tirrel'],
  ['jintra', 'Jintra'],
  ['wework', '企业微信'],
  ['system', '其他应用'],
]);

const textOf = ({title, text, url}: ShareOptions) => [title, text, url].filter(Boolean).join('\n');

const tellFailure = (message: string) => (error: unknown) => {
  console.warn(message, error);
  ToastAndroid.show(message, ToastAndroid.SHORT);
};

async function send(options: ShareOptions, channel: string) {
  const {mode, type} = options;
  // On iPhones 微信 refuses plain texts. They are copied at once, as Safari closes the clipboard after the tap.
  const refused = isIPhone && mode === 'text' && type === 'weixin' && textOf(options);
  const copying = refused && Clipboard.setString(refused).then(() => true, console.warn);
  const {sendTo} = await import('./shareSheet');
  await sendTo(channel, options);
  if (await copying) ToastAndroid.show('文字已复制，可以在微信里粘贴', ToastAndroid.LONG);
}

export const Share = {
  /** Doesn't wait for the user to finish. */
  share(options: ShareOptions) {
    const channel = channels.get(options.type);
    if (channel) send(options, channel).catch(tellFailure('分享失败'));
    else if (options.type === 'copy')
      Clipboard.setString(options.url || textOf(options)).catch(tellFailure('复制失败'));
    else console.warn(`Nothing can be shared to "${options.type}"`);
  },
};
