import {copyText, Share, type ShareOptions} from '@library/common/nativeServices';
import {withoutSession} from '@library/common/security/makerUrl';
import {useRef} from 'react';
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors} from 'vantel';
import {shareIcons} from './icons';
import {ShareSheet} from './ShareSheet';
import {useGivingUp} from './waits';

const labels = {
  weixin: '微信好友',
  tirrel: 'Tirrel',
  timeline: '朋友圈',
  download: '保存图片',
  system: '系统分享',
  copyLink: '复制链接',
  jintra: 'Jintra',
} as const;

export type ShareChannel = keyof typeof labels;
const allChannels = Object.keys(labels) as ShareChannel[];

/** Without a `mode` a web page is shared. */
export type ShareContent = Pick<ShareOptions, 'mode' | 'title' | 'text' | 'url' | 'image' | 'thumbImage'>;
type Given = ShareContent | null | undefined | void;

export type ChannelSheetProps = {
  visible: boolean;
  onClose: () => void;
  /** Called at each press. 保存图片 does nothing else. */
  onClick?: (channel: ShareChannel) => void;
  /** Called when the content goes out. */
  onShared?: () => void;
  /** The channels in their order on the sheet. */
  shareTypeArr?: readonly ShareChannel[];
  /** The content, or a function that makes it for a channel. If the function fails, it has to tell the user itself. */
  shareConfig?: ShareContent | ((channel: ShareChannel) => Given | Promise<Given>);
  contentStyle?: StyleProp<ViewStyle>;
};

/** A sheet that shares one content through one of several channels. Closing it ends a share that is being made. */
export function ChannelSheet({
  visible,
  onClose,
  onClick,
  onShared,
  shareTypeArr = allChannels,
  shareConfig,
  contentStyle,
}: ChannelSheetProps) {
  const running = useRef(new Set<ShareChannel>());
  const {wait} = useGivingUp([visible]);
  const press = async (channel: ShareChannel) => {
    onClick?.(channel);
    // Making the content counts as a share, so further taps meanwhile do nothing.
    if (channel === 'download' || !shareConfig || running.current.has(channel)) return;
    running.current.add(channel);
    try {
      const given = Promise.resolve(typeof shareConfig === 'function' ? shareConfig(channel) : shareConfig);
      // The text must go to the clipboard during the tap: later the browser refuses it.
      if (channel === 'copyLink') {
        if (await copyText(linkOf(given), '复制链接成功~')) onShared?.();
        return;
      }
      const content = await wait(given);
      if (!content) return;
      const {mode = 'WebPage', title, text, url, image, thumbImage} = content;
      Share.share({mode, type: channel, title, text, url, image, thumbImage});
      onShared?.();
    } catch {
      // `shareConfig` has told the user why it failed.
    } finally {
      running.current.delete(channel);
    }
  };
  return (
    <ShareSheet
      visible={visible}
      onClose={onClose}
      title="分享"
      contentStyle={contentStyle}
      labelStyle={styles.label}
      targets={shareTypeArr
        .filter(channel => Object.hasOwn(labels, channel))
        .map(channel => ({
          label: labels[channel],
          icon: shareIcons[channel],
          onPress: () => void press(channel),
        }))}
    />
  );
}

const styles = StyleSheet.create({label: {fontSize: 10, color: colors.grey_10}});

async function linkOf(given: Promise<Given>) {
  const content = await given;
  if (!content) throw new Error('Nothing to share');
  return withoutSession(content.url ?? '');
}
