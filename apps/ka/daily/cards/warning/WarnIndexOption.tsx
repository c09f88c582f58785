/*
 * Draws one warning as a checkbox row: its name and period, the figures of formInfo with number
 * and unit set apart, and its message below. The row keeps no state of its own: checked and
 * disabled come in as props and a press only calls onClick, so the parent decides what changes. A
 * warning that is in the section already looks ticked and takes no press.
 */
import {Pressable, StyleSheet} from 'react-native';
import {colors, fonts, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {DEFAULT_TEXT} from '../../../projects/constants';
import {splitUnit, type WarnIndexRecord, warnPeriod} from './warnIndex';

type WarnIndexOptionProps = {
  data: WarnIndexRecord;
  checked: boolean;
  /** The warning is in the section already. */
  disabled: boolean;
  onClick: () => void;
};

/**
 * Disabled is tested before checked, so a warning that is in the section gets primary_3 whatever
 * checked says.
 */
const markColor = ({checked, disabled}: Pick<WarnIndexOptionProps, 'checked' | 'disabled'>) => {
  if (disabled) return colors.primary_3;
  return checked ? colors.primary_6 : colors.grey_5;
};

export function WarnIndexOption({data, checked, disabled, onClick}: WarnIndexOptionProps) {
  const looks = useTheme(optionLooks);
  // Disabled counts as ticked, for the icon and for screen readers alike: checked false with
  // disabled true still gives check-filled.
  const isTicked = checked || disabled;
  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityState={{checked: isTicked, disabled}}
      disabled={disabled}
      style={looks.option}
      onPress={onClick}
    >
      <Icon
        name={isTicked ? 'check-filled' : 'circle-outline'}
        size={20}
        color={markColor({checked, disabled})}
      />
      <View style={looks.warning}>
        <View style={looks.head}>
          <Text style={looks.name}>{data.indexName}</Text>
          <Text style={looks.small}>{warnPeriod(data)}</Text>
        </View>
        <View style={looks.figures}>
          {(data.formInfo ?? []).map(({name, value}) => {
            // "1.2亿元" becomes "1.2" in large type and "亿元" in small type. A null value gives two
            // empty texts, so its name stands above a blank. The name is also the key, so it has
            // to be unique within one warning.
            const [number, unit] = splitUnit(value);
            return (
              <View key={name} style={looks.figure}>
                <Text style={looks.small}>{name}</Text>
                <Text style={looks.number}>
                  {number}
                  <Text style={looks.unit}>{unit}</Text>
                </Text>
              </View>
            );
          })}
        </View>
        <View style={looks.message}>
          <Icon name="attention-filled" size={14} color={colors.danger_6} />
          <Text numberOfLines={2} style={looks.messageText}>
            {data.warnMsg || DEFAULT_TEXT}
          </Text>
        </View>
      </View>
    </Pressable>
  );
}

const optionLooks = (theme: Theme) =>
  StyleSheet.create({
    option: {flexDirection: 'row', gap: 12, paddingVertical: 12},
    warning: {flex: 1, gap: 8},
    head: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8},
    name: {flexShrink: 1, color: theme.color_text_title, fontSize: 15, lineHeight: 22, fontWeight: '600'},
    small: {color: theme.color_text_placeholder, ...fonts.h7},
    figures: {flexDirection: 'row', gap: 8},
    figure: {flex: 1},
    number: {color: theme.color_text_title, fontSize: 18, lineHeight: 26, fontWeight: '500'},
    unit: {fontSize: 12, fontWeight: '600'},
    message: {flexDirection: 'row', gap: 4},
    messageText: {flex: 1, color: colors.danger_6, ...fonts.h7},
  });
