import {RichText} from '@library/components/RichText';
import {Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import type {ImMessage} from '../im/protocol';
import {collectImCardClick} from '../tracking';
import type {MessageCardContent} from './cardContent';

export type MessageContentCardProps = {
  contentData: MessageCardContent;
  message?: ImMessage;
  /** The id for which the back end counts presses. */
  messageId?: string;
  onPress?: () => void;
  onLinkPress?: (event: unknown, url: string) => void;
  showButton?: boolean;
  disableButton?: boolean;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
  buttonTextStyle?: StyleProp<TextStyle>;
};

/** A notice as a card. A press anywhere on it does the same as the button on its last line. */
export function MessageContentCard({
  contentData: {title, description, richText, listData = [], buttonName, buttonUrl},
  messageId,
  onPress,
  onLinkPress,
  showButton = true,
  disableButton = !buttonUrl,
  style,
  contentStyle,
  buttonStyle,
  buttonTextStyle,
}: MessageContentCardProps) {
  const looks = useTheme(cardLooks);
  const hasMore = !!description || !!richText || listData.length > 0;
  const content = (
    <>
      <View style={[looks.content, contentStyle]}>
        {title && (
          <>
            <Text selectable numberOfLines={2} ellipsizeMode="tail" style={looks.title}>
              {title}
            </Text>
            {hasMore && <View style={looks.line} />}
          </>
        )}
        {description && (
          <Text selectable style={looks.text}>
            {description}
          </Text>
        )}
        {richText && <RichText html={richText} onLinkPress={url => onLinkPress?.(undefined, url)} />}
        {listData.map(({label, value}, at) => (
          <Text key={at} selectable style={looks.text}>
            {label}：<Text style={looks.value}>{value}</Text>
          </Text>
        ))}
      </View>
      {showButton && buttonName && (
        <View style={[looks.button, buttonStyle]}>
          <Text style={[looks.buttonText, buttonTextStyle]}>{buttonName}</Text>
        </View>
      )}
    </>
  );
  // Without a button there is only a view: a disabled button would also disable the links in it.
  if (disableButton) return <View style={[looks.card, style]}>{content}</View>;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => {
        onPress?.();
        if (messageId) collectImCardClick(messageId);
      }}
      style={({pressed}) => [looks.card, pressed && looks.pressed, style]}
    >
      {content}
    </Pressable>
  );
}

const cardLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {marginHorizontal: 16, borderRadius: 8, backgroundColor: theme.color_bg_white},
    pressed: {opacity: 0.8},
    content: {padding: 16, gap: 8},
    title: {
      color: theme.color_text_title,
      fontSize: theme.font_size_subTitle,
      lineHeight: theme.line_height_subTitle,
      fontWeight: theme.font_weight_medium,
    },
    line: {height: StyleSheet.hairlineWidth, backgroundColor: theme.color_divider_line},
    text: {
      color: theme.color_text_content,
      fontSize: theme.font_size_base,
      lineHeight: theme.line_height_base,
    },
    value: {color: theme.color_text_title, fontWeight: '700'},
    button: {
      alignItems: 'center',
      paddingVertical: 12,
      marginHorizontal: 16,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: theme.color_divider_line,
    },
    buttonText: {color: theme.color_brand_primary, fontSize: theme.font_size_base},
  });
