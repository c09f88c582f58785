import {useDraft} from '@library/shared/pickers';
import {BottomSheet} from '@library/shared/ui';
import {type ReactNode, useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {colors, Icon, type IconName, Text, type Theme, useTheme} from '@norrvik-tesk/vantel';

type TitleProps = {text: string; isActive: boolean; count?: number; isOpen?: boolean; onPress: () => void};

/** A filter's name in the bar, with the number of its choices. */
export function FilterTitle({text, isActive, count = 0, isOpen = false, onPress}: TitleProps) {
  const looks = useTheme(titleLooks);
  return (
    <Pressable accessibilityRole="button" style={styles.item} onPress={onPress}>
      <Text numberOfLines={1} style={[styles.text, isActive && looks.active]}>
        {text}
      </Text>
      {count > 0 && <Text style={looks.count}>{count}</Text>}
      <Icon
        name={isOpen ? 'up-filled' : 'down-filled'}
        size={12}
        color={isActive ? looks.active.color : colors.grey_9}
      />
    </Pressable>
  );
}

type ItemProps<Value> = {
  title: string;
  value: Value;
  /** The number of choices in a value. */
  countOf: (value: Value) => number;
  onChange: (value: Value) => void;
  /** Replaces the filter's name. */
  icon?: IconName;
  children: (draft: Value, change: (draft: Value) => void) => ReactNode;
};

/** A filter whose choice counts once it is confirmed. */
export function FilterItem<Value>({title, value, countOf, onChange, icon, children}: ItemProps<Value>) {
  const [isOpen, setOpen] = useState(false);
  const [draft, setDraft] = useDraft(value, isOpen);
  const looks = useTheme(titleLooks);
  const close = () => setOpen(false);
  const open = () => setOpen(true);
  const count = countOf(value);
  return (
    <>
      {icon ? (
        <Pressable accessibilityRole="button" accessibilityLabel={title} hitSlop={8} onPress={open}>
          <Icon name={icon} size={16} color={count > 0 ? looks.active.color : colors.grey_9} />
        </Pressable>
      ) : (
        <FilterTitle text={title} isActive={count > 0} count={count} isOpen={isOpen} onPress={open} />
      )}
      <BottomSheet
        visible={isOpen}
        title={title}
        height={500}
        confirmText="确认"
        onClose={close}
        onConfirm={() => {
          close();
          onChange(draft);
        }}
      >
        {children(draft, setDraft)}
      </BottomSheet>
    </>
  );
}

const titleLooks = (theme: Theme) =>
  StyleSheet.create({
    active: {color: theme.color_brand_primary},
    count: {
      minWidth: 16,
      paddingHorizontal: 4,
      borderRadius: 8,
      overflow: 'hidden',
      fontSize: 10,
      lineHeight: 16,
      textAlign: 'center',
      color: theme.color_brand_primary,
      backgroundColor: colors.primary_1,
    },
  });

const styles = StyleSheet.create({
  item: {flexDirection: 'row', alignItems: 'center', gap: 2, height: 44},
  text: {flexShrink: 1, fontSize: 12, color: '#65646C'},
});
