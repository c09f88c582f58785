import {isValidElement, type ReactNode} from 'react';
import {Pressable, StyleSheet, View} from 'react-native';
import {Text} from '../basics/Text';
import type {Kit} from '../core/kit';
import type {Theme} from '../theme/tokens';
import type {LoadStatus} from './useLoadMore';

export type LoadTexts = {loadingText?: string; loadedText?: string; loadFailText?: string};

export type LoadNoticeProps = LoadTexts & {
  status: LoadStatus;
  /** Replaces the text. */
  renderLoadText?: (status: LoadStatus) => ReactNode;
  onRetry: () => void;
};

export const makeLoadNotice = ({useTheme, Icon, classOf}: Kit) =>
  function LoadNotice({
    status,
    loadingText = '加载中...',
    loadedText = '已加载全部内容',
    loadFailText = '加载失败，点击重新加载',
    renderLoadText,
    onRetry,
  }: LoadNoticeProps) {
    const looks = useTheme(noticeLooks);
    if (status === '') return null;
    const own = renderLoadText?.(status);
    const texts = {loading: loadingText, loaded: loadedText, fail: loadFailText};
    const block = 'infinite-scroll-table-load-more';
    const content = (
      <>
        {status === 'loading' && (
          <Icon name="loading" size={16} color={looks.icon.color} style={classOf(`${block}-icon`)} />
        )}
        {isValidElement(own) ? (
          own
        ) : (
          <Text style={[classOf(`${block}-text`), looks.text]}>{own || texts[status]}</Text>
        )}
      </>
    );
    const style = [classOf(block), classOf(`${block}-${status}`), looks.row];
    if (status !== 'fail') return <View style={style}>{content}</View>;
    return (
      <Pressable accessibilityRole="button" style={style} onPress={onRetry}>
        {content}
      </Pressable>
    );
  };

const noticeLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: theme.padding_xs,
      height: 44,
    },
    text: {
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_tip,
      lineHeight: theme.line_height_tip,
    },
  }),
  icon: {color: theme.color_brand_primary},
});
