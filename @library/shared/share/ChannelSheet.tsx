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

/** A web page, unless `mode` says otherwise. */
export type ShareContent = Pick<ShareOptions, 'mode' | 'title' | 'text' | 'url' | 'image' | 'thumbImage'>;
type Given = ShareContent | null | undefined | void;

export type ChannelSheetProps = {
  visible: boolean;
  onClose: () => void;
  /** Every press; 保存图片 does nothing else. */
  onClick?: (channel: ShareChannel) => void;
  /** In the order to show them. */
  shareTypeArr?: readonly ShareChannel[];
  /** What is shared, or how it is made for a channel; that tells the user itself when it fails. */
  shareConfig?: ShareContent | ((channel: ShareChannel) => Given | Promise<Given>);
  contentStyle?: StyleProp<ViewStyle>;
};

/** Shares one content through the channels that its owner names. */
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
    // Whatever is made counts as a share: one for several taps.
    if (channel === 'download' || !shareConfig || running.current.has(channel)) return;
    running.current.add(channel);
    try {
      await share(channel, typeof shareConfig === 'function' ? shareConfig(channel) : shareConfig);
    } catch {
      // Whoever makes the content has told why there is none.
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
  // At once, while the browser still takes it for the answer to the tap.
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
