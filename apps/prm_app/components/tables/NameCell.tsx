import {Pressable, StyleSheet} from 'react-native';
import {colors, Icon, View} from '@norrvik-tesk/vantel';
import {NameText, type NameTextProps} from '../card/NameText';

export type NameCellProps = NameTextProps & {
  /** The end of the button's name for screen readers; 明细 by default. */
  below?: string;
  /** Opens the parts of the row; without it there is no button. */
  onOpen?: (() => void) | undefined;
};

/** A row's name, and a button for what lies below it. */
export const NameCell = ({below = '明细', onOpen, ...text}: NameCellProps) => (
  <View style={styles.cell}>
    <View style={styles.name}>
      <NameText {...text} />
    </View>
    {onOpen && (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={text.name + below}
        hitSlop={10}
        onPress={onOpen}
      >
        <Icon name="unordered-list" size={14} color={colors.primary_6} />
      </Pressable>
    )}
  </View>
);

const styles = StyleSheet.create({
  cell: {flexDirection: 'row', alignItems: 'center', gap: 4},
  name: {flex: 1},
});
