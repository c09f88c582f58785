import {Share, type ShareOptions} from '@library/common/nativeServices';
import {withoutSession} from '@library/common/security/makerUrl';
import {useOneAtATime} from '@library/shared/data';
import {useWorkToast} from '@library/shared/ui';
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors} from 'vantel';
import {copyLink} from './copyLink';
import {shareIcons} from './icons';
import {ShareSheet} from './ShareSheet';
import {useWaiting} from './useWaiting';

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
  const {wait, giveUp} = useWaiting();
  const during = useWorkToast();
  const [share] = useOneAtATime(async (channel: ShareChannel) => {
    try {
      const given =
        typeof shareConfig === 'function'
          ? during('分享链接生成中...', wait(Promise.resolve(shareConfig(channel))))
          : Promise.resolve(shareConfig);
      if (channel === 'copyLink') {
        const link = given.then(content => (content ? withoutSession(content.url ?? '') : undefined));
        if (await copyLink(link, '复制链接成功~')) onShared?.();
        return;
      }
      const content = await given;
      if (!content) return;
      const {mode = 'WebPage', title, text, url, image, thumbImage} = content;
      Share.share({mode, type: channel, title, text, url, image, thumbImage});
      onShared?.();
    } catch {
      // `shareConfig` has told the user why it failed.
    }
  });
  const press = (channel: ShareChannel) => {
    onClick?.(channel);
    if (channel !== 'download') void share(channel);
  };
  return (
    <ShareSheet
      visible={visible}
      onClose={() => {
        giveUp();
        onClose();
      }}
      title="分享"
      contentStyle={contentStyle}
      labelStyle={styles.label}
      targets={shareTypeArr
        .filter(channel => Object.hasOwn(labels, channel))
        .map(channel => ({
          label: labels[channel],
          icon: shareIcons[channel],
          onPress: () => press(channel),
        }))}
    />
  );
}

const styles = StyleSheet.create({label: {fontSize: 10, color: colors.grey_10}});
