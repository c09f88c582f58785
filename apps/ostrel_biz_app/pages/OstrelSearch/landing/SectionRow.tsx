import {type ReactNode, useEffect, useEffectEvent} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {colors, Text} from 'vantel';

type SectionRowProps = {
  name: string;
  /** Called once, when the row is seen. */
  onShown: () => void;
  onPress: () => void;
  children: ReactNode;
};

export function SectionRow({name, onShown, onPress, children}: SectionRowProps) {
  const tell = useEffectEvent(onShown);
  useEffect(() => tell(), []);
  return (
    <Pressable accessibilityRole="button" style={styles.row} onPress={onPress}>
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: 44,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.grey_4,
  },
  name: {flex: 1, fontSize: 14, color: colors.grey_11},
});
