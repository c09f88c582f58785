import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {FontWeightConfig, Text, type Theme, useTheme, View} from 'vantel';
import {StarIcon} from './icons';

export type CardTitleProps = {
  title?: ReactNode;
  description?: string;
  showStar?: boolean;
};

/** The title of a card about a customer, an account or a plan, with a star if the user follows it. */
export function CardTitle({title, description, showStar = false}: CardTitleProps) {
  const looks = useTheme(titleLooks);
  return (
    <View style={looks.block}>
      <View style={looks.line}>
        <Text style={looks.title}>{title || '--'}</Text>
        {showStar && <StarIcon />}
      </View>
      {description ? <Text style={looks.description}>{description}</Text> : null}
    </View>
  );
}

const titleLooks = (theme: Theme) =>
  StyleSheet.create({
    block: {flexShrink: 1, gap: theme.padding_xxs},
    line: {flexDirection: 'row', alignItems: 'center', gap: theme.padding_xxs},
    title: {
      flexShrink: 1,
      color: theme.color_text_title,
      fontSize: 16,
      lineHeight: 22,
      ...FontWeightConfig.fontWeightbold,
    },
    description: {color: theme.color_text_placeholder, fontSize: 12, lineHeight: 16},
  });
