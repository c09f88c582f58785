import {isValidElement, type ReactElement} from 'react';
import {
  Image,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import {Text} from '../basics/Text';
import {withOpacity} from '../core/color';
import type {Theme} from '../theme/tokens';
import type {Kit} from '../core/kit';

const texts = {
  empty: {title: '暂无数据', description: undefined},
  noAuth: {title: '无权限', description: undefined},
  offline: {title: '无网络', description: '可以链接网络后刷新此页面'},
} as const;

export type PlaceholderType = keyof typeof texts;

export type PlaceholderProps = {
  className?: string;
  type?: PlaceholderType;
  /** With `null` there is only the description. */
  title?: string | null;
  description?: string;
  buttonText?: string | ReactElement;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  customerStyle?: {
    imageStyle?: StyleProp<ImageStyle>;
    contentStyle?: StyleProp<ViewStyle>;
    titleStyle?: StyleProp<TextStyle>;
    descriptionStyle?: StyleProp<TextStyle>;
  };
};

/** Stands where there is nothing to show, and says why. */
export const makePlaceholder = ({useTheme, Button, classOf}: Kit<'Button'>) =>
  function Placeholder({
    type = 'empty',
    title = texts[type]?.title,
    description = texts[type]?.description,
    buttonText,
    onPress,
    style,
    customerStyle = {},
    className,
  }: PlaceholderProps) {
    const looks = useTheme(placeholderLooks);
    const picture = useTheme(theme => theme)[`placeholder_${type}_img`];
    return (
      <View style={[classOf('placeholder', className), looks.container, style]}>
        {picture && (
          <Image
            source={picture}
            resizeMode="contain"
            style={[classOf('placeholder-img') as ImageStyle, looks.picture, customerStyle.imageStyle]}
          />
        )}
        <View style={[looks.content, customerStyle.contentStyle]}>
          {typeof title === 'string' && (
            <Text style={[classOf('placeholder-title'), looks.title, customerStyle.titleStyle]}>{title}</Text>
          )}
          {typeof description === 'string' && (
            <Text
              style={[classOf('placeholder-description'), looks.description, customerStyle.descriptionStyle]}
            >
              {description}
            </Text>
          )}
        </View>
        {isValidElement(buttonText)
          ? buttonText
          : !!buttonText && (
              <Button
                type="tint"
                title={buttonText}
                onPress={onPress}
                style={[classOf('placeholder-button'), looks.button]}
                textStyle={looks.buttonText}
              />
            )}
      </View>
    );
  };

const placeholderLooks = (theme: Theme) =>
  StyleSheet.create({
    container: {flex: 1, alignItems: 'center', justifyContent: 'center'},
    picture: {width: 200, height: 120, marginBottom: 22},
    content: {alignItems: 'center'},
    title: {
      color: theme.color_text_content,
      fontSize: theme.font_size_subTitle,
      lineHeight: theme.line_height_subTitle,
      fontWeight: theme.font_weight_medium,
      textAlign: 'center',
    },
    description: {
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_base,
      lineHeight: theme.line_height_base,
      textAlign: 'center',
    },
    button: {
      minWidth: 128,
      height: 40,
      marginTop: 28,
      borderRadius: theme.border_radius_lg,
      backgroundColor: withOpacity(theme.color_brand_primary, 0.1),
    },
    buttonText: {color: theme.color_brand_primary},
  });
