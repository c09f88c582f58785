import {isValidElement, type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {Text} from '../basics/Text';
import type {IconName} from '../Icon/iconSet';
import type {Theme} from '../theme/tokens';
import type {Kit} from './kit';
import type {PullStatus} from './usePullStages';

export type PullTexts = {
  pullingText?: string;
  canReleaseText?: string;
  refreshingText?: string;
  completeText?: string;
};

export type PullNoticeProps = PullTexts & {
  status: PullStatus;
  /** Replaces the text. */
  renderText?: (status: PullStatus) => ReactNode;
};

const icons: Record<PullStatus, IconName> = {
  pulling: 'loading-finished',
  canRelease: 'loading-finished',
  refreshing: 'loading',
  complete: 'check',
};

const HEIGHT = 44;

/** Stands above the content and appears when that is pulled down. */
export const makePullNotice = ({useTheme, Icon, classOf}: Kit, block: string) =>
  function PullNotice({
    status,
    pullingText = '下拉刷新',
    canReleaseText = '释放刷新',
    refreshingText = '正在刷新',
    completeText = '刷新完成',
    renderText,
  }: PullNoticeProps) {
    const looks = useTheme(noticeLooks);
    const texts: Record<PullStatus, string> = {
      pulling: pullingText,
      canRelease: canReleaseText,
      refreshing: refreshingText,
      complete: completeText,
    };
    const own = renderText?.(status);
    return (
      <View style={[classOf(block), looks.row]}>
        <View style={classOf(`${block}-icon`)}>
          <Icon name={icons[status]} size={16} color={looks.icon.color} />
        </View>
        {isValidElement(own) ? (
          own
        ) : (
          <Text style={[classOf(`${block}-text`), looks.text]}>{own || texts[status]}</Text>
        )}
      </View>
    );
  };

const noticeLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    row: {
      position: 'absolute',
      top: -HEIGHT,
      left: 0,
      right: 0,
      height: HEIGHT,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: theme.padding_xs,
    },
    text: {color: theme.color_text_content, fontSize: theme.font_size_tip, lineHeight: theme.line_height_tip},
  }),
  icon: {color: theme.color_brand_primary},
});
