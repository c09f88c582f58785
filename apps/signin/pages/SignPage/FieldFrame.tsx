import type {ReactNode} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {colors, fonts, Icon, Text, View} from 'vantel';

type Props = {
  label: string;
  isRequired?: boolean | undefined;
  /** Missing if a press does nothing; then there is no arrow, either. */
  onPress?: (() => void) | undefined;
  hasArrow?: boolean;
  children: ReactNode;
};

/** A heading with the field's content below it. */
export const FieldFrame = ({label, isRequired = false, onPress, hasArrow = !!onPress, children}: Props) => (
  <>
    <Text style={styles.label}>
      {label}
      {isRequired && <Text style={styles.required}> *</Text>}
    </Text>
    {onPress ? (
      <Pressable accessibilityRole="button" accessibilityLabel={label} style={styles.body} onPress={onPress}>
        <View style={styles.content}>{children}</View>
        {hasArrow && <Icon name="right" size="sm" color={colors.grey_8} />}
      </Pressable>
    ) : (
      <View style={[styles.body, styles.still]}>{children}</View>
    )}
  </>
);

export const fieldText = StyleSheet.create({
  value: {fontSize: 15, lineHeight: 22, color: colors.grey_11},
  second: {...fonts.h6, color: colors.grey_10},
  hint: {fontSize: 15, lineHeight: 22, color: colors.grey_7},
});

const styles = StyleSheet.create({
  label: {
    paddingTop: 22,
    paddingBottom: 9,
    paddingHorizontal: 16,
    fontSize: 15,
    fontWeight: '500',
    color: colors.grey_9,
  },
  required: {color: '#E4393C'},
  body: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 14,
    backgroundColor: colors.white,
  },
  content: {flex: 1, minWidth: 0},
  still: {flexDirection: 'column', alignItems: 'stretch'},
});
