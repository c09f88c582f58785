import {Pressable, StyleSheet} from 'react-native';
import {colors, fonts, Text, type Theme, useTheme, View} from 'vantel';
import type {ModeItem, RankingMode} from '../../ranking/modes';

export type ModeRowProps<Mode extends RankingMode> = {
  modes: readonly ModeItem<Mode>[];
  mode: Mode;
  /** Not called for the mode that is shown already. */
  onChange: (mode: Mode) => void;
  /** The time at which the rows were loaded. */
  time: string;
};

export function ModeRow<Mode extends RankingMode>({modes, mode, onChange, time}: ModeRowProps<Mode>) {
  const looks = useTheme(rowLooks);
  return (
    <View accessibilityRole="tablist" style={looks.row}>
      {modes.map(({key, text}) => {
        const isShown = key === mode;
        return (
          <Pressable
            key={key}
            accessibilityRole="tab"
            accessibilityState={{selected: isShown}}
            style={[looks.tag, isShown && looks.shownTag]}
            onPress={() => isShown || onChange(key)}
          >
            <Text style={[looks.text, isShown && looks.shownText]}>{text}</Text>
          </Pressable>
        );
      })}
      <Text style={looks.time}>{`实时: ${time}`}</Text>
    </View>
  );
}

const rowLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {flexDirection: 'row', alignItems: 'center', gap: 8, height: 44, paddingHorizontal: 12},
    tag: {
      justifyContent: 'center',
      height: 26,
      paddingHorizontal: 12,
      borderRadius: theme.border_radius_xs,
      backgroundColor: theme.white,
    },
    shownTag: {backgroundColor: colors.primary_1},
    text: {color: theme.color_text_placeholder, ...fonts.h6},
    shownText: {color: theme.color_brand_primary},
    time: {marginLeft: 'auto', color: theme.color_text_placeholder, ...fonts.h7},
  });
