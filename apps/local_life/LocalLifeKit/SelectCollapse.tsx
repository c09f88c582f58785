import {Collapse} from '@library/shared/ui';
import {type ReactNode, useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {colors, fonts, Icon, Text, type Theme, useTheme, View} from 'vantel';

export type SelectCollapseProps = {
  label: string;
  subLabel?: string;
  isExpanded?: boolean;
  /** Whether the group is marked at first. */
  checked?: boolean;
  onChange?: (isExpanded: boolean) => void;
  onCheck?: (checked: boolean) => void;
  children: ReactNode;
};

/** A group that folds below its title, with a mark of its own beside that. No page uses it yet. */
export function SelectCollapse({
  label,
  subLabel,
  isExpanded = false,
  checked = false,
  onChange,
  onCheck,
  children,
}: SelectCollapseProps) {
  const looks = useTheme(markLooks);
  const [isOpen, setOpen] = useState(isExpanded);
  const [isChecked, setChecked] = useState(checked);
  const [given, follow] = useState(isExpanded);
  if (given !== isExpanded) {
    follow(isExpanded);
    setOpen(isExpanded);
  }
  const toggle = () => {
    setOpen(!isOpen);
    onChange?.(!isOpen);
  };
  const mark = () => {
    setChecked(!isChecked);
    onCheck?.(!isChecked);
  };
  return (
    <View style={styles.group}>
      <View style={styles.head}>
        <Pressable accessibilityRole="button" aria-expanded={isOpen} style={styles.title} onPress={toggle}>
          <Text style={styles.label}>{label}</Text>
          {!!subLabel && <Text style={styles.subLabel}>{subLabel}</Text>}
        </Pressable>
        <Pressable
          accessibilityRole="checkbox"
          accessibilityLabel={label}
          aria-checked={isChecked}
          hitSlop={10}
          onPress={mark}
        >
          <Icon
            name={isChecked ? 'check-filled' : 'loading-finished'}
            size={14}
            color={isChecked ? looks.checked : looks.unchecked}
          />
        </Pressable>
      </View>
      <Collapse isOpen={isOpen}>
        <View style={styles.content}>{children}</View>
      </Collapse>
    </View>
  );
}

const markLooks = (theme: Theme) => ({
  checked: theme.color_brand_primary,
  unchecked: theme.color_text_placeholder,
});

const styles = StyleSheet.create({
  group: {backgroundColor: colors.white},
  head: {flexDirection: 'row', alignItems: 'center', padding: 16},
  title: {flex: 1, gap: 4},
  label: {fontSize: 15, fontWeight: 'bold', color: colors.grey_11},
  subLabel: {...fonts.h7, color: '#AFB3B9'},
  content: {backgroundColor: '#F4F6F9'},
});
