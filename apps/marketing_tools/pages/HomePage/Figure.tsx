import {StyleSheet} from 'react-native';
import {fonts, Text, type Theme, useTheme, View} from 'vantel';

export type FigureProps = {
  label: string;
  value: number | string;
  /** `onBrand` is for a background in the brand's colour, `brand` for figures in that colour. */
  tone?: 'plain' | 'onBrand' | 'brand';
};

/** A label above its number. */
export function Figure({label, value, tone = 'plain'}: FigureProps) {
  const looks = useTheme(figureLooks);
  return (
    <View accessible role="group" accessibilityLabel={`${label} ${value}`} style={looks.figure}>
      <Text style={[looks.label, tone === 'onBrand' && looks.onBrand]}>{label}</Text>
      <Text style={[looks.value, tone !== 'plain' && looks[tone]]}>{value}</Text>
    </View>
  );
}

const figureLooks = (theme: Theme) =>
  StyleSheet.create({
    figure: {flex: 1, gap: 4},
    label: {...fonts.h7, color: theme.color_text_placeholder},
    value: {fontSize: 24, lineHeight: 32, fontWeight: '600', color: theme.color_text_title},
    onBrand: {color: theme.color_bg_white},
    brand: {color: theme.color_brand_primary},
  });
