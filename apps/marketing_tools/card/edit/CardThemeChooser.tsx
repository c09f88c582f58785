import {Image, Pressable, ScrollView, StyleSheet} from 'react-native';
import {Icon, useTheme, type Theme, View} from 'vantel';
import {BusinessCardFace, type BusinessCardFaceProps} from '../BusinessCardFace';
import {CARD_LIST, CARD_THEME_MAP, type CardTheme} from '../themes';

type Props = BusinessCardFaceProps & {onChange: (theme: CardTheme) => void};

/** The card, and below it its possible themes. */
export function CardThemeChooser({onChange, ...face}: Props) {
  const looks = useTheme(chooserLooks);
  return (
    <View style={looks.chooser}>
      <BusinessCardFace {...face} />
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={looks.themes}>
        {CARD_LIST.map((theme, at) => {
          const isChosen = theme === face.businessCardType;
          return (
            <Pressable
              key={theme}
              accessibilityRole="radio"
              accessibilityLabel={`名片样式 ${at + 1}`}
              aria-checked={isChosen}
              onPress={() => onChange(theme)}
            >
              <Image source={CARD_THEME_MAP[theme].smallCard} style={looks.theme} />
              {isChosen && (
                <View style={looks.mark}>
                  <Icon name="check-filled" size={18} color={looks.check.color} />
                </View>
              )}
            </Pressable>
          );
        })}
      </ScrollView>
    </View>
  );
}

const chooserLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    chooser: {padding: 12, paddingBottom: 0},
    themes: {gap: 8, paddingVertical: 12},
    theme: {width: 100, height: 56, borderRadius: 4},
    mark: {
      position: 'absolute',
      right: 2,
      bottom: 2,
      borderRadius: 9,
      // Keeps the mark visible on a theme of the same colour.
      backgroundColor: theme.color_bg_white,
    },
  }),
  check: {color: theme.color_brand_primary},
});
