/*
 * Copies the customer's name, tells in a toast how that went, and then opens a panel that shares
 * the text to WeChat. A failed copy changes the toast but doesn't stop the rest. Without a name
 * the panel opens at once.
 */
import {Clipboard, Share} from '@library/common/nativeServices';
import {usePageInFront} from '@library/core/navigation';
import {useState} from 'react';
import {Toast} from 'vantel';
import {useContactTexts} from '../../store/customers';
import {ContactPanel} from './ContactPanel';

const COPIED = '已复制微信好友昵称\n去微信搜索框粘贴好友昵称\n发送微信消息';
/**
 * The toast's 1500 ms are over before the panel opens at 2000.
 */
const TIMES = {toast: 1500, panel: 2000};

const pause = (time: number) =>
  new Promise(done => {
    setTimeout(done, time);
  });

/** Sends a text in WeChat. That finds a friend only by his name, which is copied first if it is known. */
export function useWechat() {
  const {check} = usePageInFront();
  const [isOpen, setOpen] = useState(false);
  const {wechatShareContent} = useContactTexts(isOpen);

  async function writeInWechat(name: string, toastDelay = 0) {
    if (!name) return setOpen(true);
    // Starts before the delay and turns a failure into `false`; a rejection during the pause would
    // otherwise go unhandled.
    const copying = Clipboard.setString(name).then(
      () => true,
      () => false,
    );
    if (toastDelay) await pause(toastDelay);
    if (await copying) Toast.success({content: COPIED, duration: TIMES.toast});
    else Toast.error({content: '复制失败请重试', duration: TIMES.toast});
    await pause(TIMES.panel);
    // The user may have gone to another page during the pauses, and the panel shouldn't open then.
    if (check()) setOpen(true);
  }

  const close = () => setOpen(false);
  const share = () => {
    close();
    Share.share({mode: 'text', type: 'weixin', title: wechatShareContent});
  };
  const wechatPanel = (
    <ContactPanel
      visible={isOpen}
      onBackgroundPress={close}
      buttons={[{icon: 'wechat', label: '微信好友', onPress: share}]}
    />
  );
  return {writeInWechat, wechatPanel};
}
