import {isValidElement, type ReactNode} from 'react';
import {type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native';
import {FontWeightConfig, Text, type Theme, useTheme, View} from 'vantel';

export type CardProps = {
  /** A text gets the looks of a title, an element is drawn as it is. */
  title: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  headerStyle?: StyleProp<TextStyle>;
  bodyStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

export function Card({title, containerStyle, headerStyle, bodyStyle, children}: CardProps) {
  const looks = useTheme(cardLooks);
  return (
    <View style={[looks.card, containerStyle]}>
      {isValidElement(title) ? title : <Text style={[looks.title, headerStyle]}>{title}</Text>}
      <View style={[looks.body, bodyStyle]}>{children}</View>
    </View>
  );
}

const cardLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {
      marginTop: 10,
      borderRadius: theme.border_radius_xl,
      backgroundColor: theme.color_bg_white,
    },
    title: {
      margin: theme.padding_md,
      color: theme.color_text_title,
      fontSize: theme.font_size_h4,
      lineHeight: theme.line_height_h3,
      ...FontWeightConfig.fontWeightbold,
    },
    body: {paddingHorizontal: theme.padding_md, paddingBottom: theme.padding_md},
  });
