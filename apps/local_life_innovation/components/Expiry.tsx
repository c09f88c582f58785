import {dayCount, toDate, writeDate} from '@library/shared/dates';
import {StyleSheet} from 'react-native';
import {colors, Text, type Theme, useTheme} from 'vantel';

/** The number of remaining days from which the date is red. */
const SOON = 3;

/**
 * The day on which a lead or a customer returns to the public sea, and whether that is soon. That day itself still
 * counts.
 */
export function expiryOf(time: string, now = new Date()) {
  const day = toDate(time);
  if (Number.isNaN(day.getTime())) return undefined;
  return {text: `${writeDate(day, 'M-D')} 掉保`, isSoon: dayCount([now, day]) - 1 <= SOON};
}

/** The time for which a salesperson may keep a lead or a customer. */
export function Expiry({time}: {time: string | null | undefined}) {
  const looks = useTheme(expiryLooks);
  const expiry = time ? expiryOf(time) : undefined;
  return expiry && <Text style={[looks.text, expiry.isSoon && looks.soon]}>{expiry.text}</Text>;
}

const expiryLooks = (theme: Theme) =>
  StyleSheet.create({
    text: {fontSize: 12, lineHeight: 20, color: theme.color_text_content},
    soon: {color: colors.danger_6},
  });
