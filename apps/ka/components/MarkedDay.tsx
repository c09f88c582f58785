import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';

type MarkedDayProps = {
  date: Date;
  isToday: boolean;
  isChosen: boolean;
  /** In place of the usual one. */
  dotStyle?: StyleProp<ViewStyle>;
};

/** A day of a calendar on which there is something to see. */
export function MarkedDay({date, isToday, isChosen, dotStyle}: MarkedDayProps) {
  const looks = useTheme(dayLooks);
  return (
    <View style={looks.day}>
      <Text style={[looks.text, isToday && looks.today, isChosen && looks.chosen]}>{date.getDate()}</Text>
      <View style={[looks.dot, dotStyle ?? (isChosen && looks.chosenDot)]} />
    </View>
  );
}

const dayLooks = (theme: Theme) =>
  StyleSheet.create({
    day: {alignItems: 'center'},
    text: {fontSize: theme.font_size_base, color: theme.color_text_title},
    today: {color: theme.color_brand_primary},
    chosen: {color: theme.color_text_white},
    dot: {
      position: 'absolute',
      bottom: -7,
      width: 5,
      height: 5,
      borderRadius: 3,
      backgroundColor: theme.color_brand_success,
    },
    chosenDot: {backgroundColor: theme.color_bg_white},
  });
