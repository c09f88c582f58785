import {Fragment, type ReactElement, type ReactNode} from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import {Text} from '../basics/Text';
import type {IconName} from '../Icon/iconSet';
import type {Theme} from '../theme/tokens';
import type {Kit} from '../core/kit';

export type HeaderNode = {
  iconType?: IconName;
  iconColor?: string;
  text?: string;
  textStyle?: StyleProp<TextStyle>;
  /** An element that is drawn as it is, if there is neither an icon nor a text. */
  node?: ReactNode;
  className?: string;
  handler?: () => void;
};

export type HeaderProps = {
  title?: string | ReactElement | null;
  titleStyle?: StyleProp<TextStyle>;
  titleEllipsizeMode?: 'head' | 'middle' | 'tail' | 'clip';
  leftNode?: readonly HeaderNode[];
  rightNode?: readonly HeaderNode[];
  hasBorderBottom?: boolean;
  style?: StyleProp<ViewStyle>;
  /** The same as `style`. */
  containerStyle?: StyleProp<ViewStyle>;
  className?: string;
};

const iconLabels: Partial<Record<IconName, string>> = {
  back: '返回',
  left: '返回',
  close: '关闭',
  search: '搜索',
  share: '分享',
};

/** A page's header: a title between the buttons of both sides. */
export function makeHeader({useTheme, Icon, classOf}: Kit) {
  function Action({action, look}: {action: HeaderNode; look: StyleProp<TextStyle>}) {
    const {iconType, iconColor, text, textStyle, node, className, handler} = action;
    if (!iconType && typeof text !== 'string') return node;
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={(iconType && iconLabels[iconType]) ?? text}
        hitSlop={10}
        style={classOf('header-node', className)}
        onPress={handler}
      >
        {iconType ? (
          <Icon name={iconType === 'back' ? 'left' : iconType} size="md" color={iconColor} />
        ) : (
          <Text style={[classOf('header-node-text'), look, textStyle]}>{text}</Text>
        )}
      </Pressable>
    );
  }

  return function Header({
    title,
    titleStyle,
    titleEllipsizeMode = 'tail',
    leftNode = [],
    rightNode = [],
    hasBorderBottom = false,
    style,
    containerStyle,
    className,
  }: HeaderProps) {
    const looks = useTheme(headerLooks);
    const nodeWidth = useTheme(theme => theme.header_node_width);
    const {width} = useWindowDimensions();
    const countOf = (nodes: unknown) => (Array.isArray(nodes) ? nodes.length : 0);
    const widest = Math.max(countOf(leftNode), countOf(rightNode)) * nodeWidth;

    const drawSide = (side: 'left' | 'right', nodes: readonly HeaderNode[]) => (
      <View style={[classOf(`header-${side}`), looks.side, side === 'right' && looks.right]}>
        {Array.isArray(nodes) &&
          nodes.map((action: HeaderNode, at) => (
            <Fragment key={`${side}-${keyOf(action, at)}`}>
              {at > 0 && <View style={looks.gap} />}
              <Action action={action} look={looks.text} />
            </Fragment>
          ))}
      </View>
    );

    return (
      <View
        style={[
          classOf('header', className),
          looks.header,
          hasBorderBottom && looks.ruled,
          containerStyle,
          style,
        ]}
      >
        {drawSide('left', leftNode)}
        {typeof title === 'string' ? (
          <View style={[classOf('header-title'), looks.titleBox, {maxWidth: Math.max(width - widest, 0)}]}>
            <Text
              accessibilityRole={title === '' ? undefined : 'header'}
              numberOfLines={1}
              ellipsizeMode={titleEllipsizeMode}
              style={[classOf('header-title-text'), looks.title, titleStyle]}
            >
              {title}
            </Text>
          </View>
        ) : (
          title
        )}
        {drawSide('right', rightNode)}
      </View>
    );
  };
}

const keyOf = ({iconType, text}: HeaderNode, at: number) => iconType ?? text ?? at;

const headerLooks = (theme: Theme) =>
  StyleSheet.create({
    header: {
      height: theme.header_height,
      flexDirection: 'row',
      alignItems: 'center',
      paddingHorizontal: theme.padding_md,
      backgroundColor: theme.color_bg_white,
    },
    ruled: {borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: theme.color_divider_line},
    side: {flex: 1, flexDirection: 'row', alignItems: 'center'},
    right: {justifyContent: 'flex-end'},
    gap: {width: theme.margin_md},
    text: {
      color: theme.color_text_title,
      fontSize: theme.font_size_title,
      lineHeight: theme.line_height_title,
    },
    // If there are no buttons, the title may take the whole width.
    titleBox: {flexShrink: 1},
    title: {
      color: theme.color_text_title,
      fontSize: theme.font_size_title,
      lineHeight: theme.line_height_title,
      fontWeight: theme.font_weight_medium,
      textAlign: 'center',
    },
  });
