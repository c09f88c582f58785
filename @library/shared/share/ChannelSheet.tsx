import {copyText, Share, type ShareOptions} from '@library/common/nativeServices';
import {withoutSession} from '@library/common/security/makerUrl';
import {useRef} from 'react';
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors} from 'vantel';
import {shareIcons} from './icons';
import {ShareSheet} from './ShareSheet';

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
  /** The channels in their order on the sheet. */
  shareTypeArr?: readonly ShareChannel[];
  /** The content, or a function that makes it for a channel. If the function fails, it has to tell the user itself. */
  shareConfig?: ShareContent | ((channel: ShareChannel) => Given | Promise<Given>);
  contentStyle?: StyleProp<ViewStyle>;
};

/** A sheet that shares one content through one of several channels. */
export function ChannelSheet({
  visible,
  onClose,
  onClick,
  shareTypeArr = allChannels,
  shareConfig,
  contentStyle,
}: ChannelSheetProps) {
  const running = useRef(new Set<ShareChannel>());
  const press = async (channel: ShareChannel) => {
    onClick?.(channel);
    // Making the content counts as a share, so further taps meanwhile do nothing.
    if (channel === 'download' || !shareConfig || running.current.has(channel)) return;
    running.current.add(channel);
    try {
      await share(channel, typeof shareConfig === 'function' ? shareConfig(channel) : shareConfig);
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

async function share(channel: ShareChannel, given: Given | Promise<Given>) {
  // The text must go to the clipboard during the tap: later the browser refuses it.
  if (channel === 'copyLink') return copyText(linkOf(given), '复制链接成功~');
  const content = await given;
  if (!content) return;
  const {mode = 'WebPage', title, text, url, image, thumbImage} = content;
  Share.share({mode, type: channel, title, text, url, image, thumbImage});
}

async function linkOf(given: Given | Promise<Given>) {
  const content = await given;
  if (!content) throw new Error('Nothing to share');
  return withoutSession(content.url ?? '');
}
