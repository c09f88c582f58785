import type {ReactNode} from 'react';
import {Image, Pressable, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {FontWeightConfig, type Theme, useTheme, View} from 'vantel';
import {Highlight} from '../ui';
import {chosenPicture} from './pictures';

export type PickerCardProps = {
  name: string;
  /** The searched text, marked in the name. */
  highlightText?: string;
  isSelected?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  onPress?: () => void;
  /** Stand beside the name. */
  badges: ReactNode;
  children: ReactNode;
};

/** A card in lists and pickers: a name with its badges, and further facts below. */
export function PickerCard({
  name,
  highlightText = '',
  isSelected = false,
  containerStyle,
  onPress,
  badges,
  children,
}: PickerCardProps) {
  const looks = useTheme(cardLooks);
  return (
    <Pressable
      accessibilityRole="button"
      aria-pressed={isSelected}
      style={[looks.card, containerStyle]}
      onPress={onPress}
    >
      <View style={looks.top}>
        <Highlight text={name} word={highlightText.trim()} anyCase numberOfLines={1} style={looks.name} />
        {badges}
      </View>
      {children}
      {isSelected && <Image source={{uri: chosenPicture(looks.chosen.color)}} style={looks.corner} />}
    </Pressable>
  );
}

const cardLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {
      overflow: 'hidden',
      marginBottom: theme.margin_xs,
      padding: theme.padding_md,
      borderRadius: theme.border_radius_xl,
      backgroundColor: theme.color_bg_white,
    },
    top: {flexDirection: 'row', alignItems: 'center', gap: 6, marginBottom: theme.padding_xs},
    name: {
      flex: 1,
      color: theme.color_text_title,
      fontSize: theme.font_size_subTitle,
      lineHeight: theme.line_height_subTitle,
      ...FontWeightConfig.fontWeightbold,
    },
    chosen: {color: theme.color_brand_primary},
    corner: {position: 'absolute', right: 0, bottom: 0, width: 28, height: 28},
  });
