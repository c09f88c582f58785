import type {ReactNode} from 'react';
import {Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native';
import {Button, Switch, Text, type Theme, useTheme, View} from 'vantel';

type SectionProps = {title: string; controls?: ReactNode; children?: ReactNode};

/** A tool that needs more than one row: its title and controls, and its content below them. */
export function Section({title, controls, children}: SectionProps) {
  const looks = useTheme(rowLooks);
  return (
    <View style={looks.section}>
      <View style={looks.sectionHead}>
        <Text style={looks.title}>{title}</Text>
        {controls}
      </View>
      {children}
    </View>
  );
}

export const FoldButton = ({isOpen, onChange}: {isOpen: boolean; onChange: (isOpen: boolean) => void}) => (
  <Button
    size="mini"
    type={isOpen ? 'normal' : 'outline'}
    title={isOpen ? '收起面板' : '展开面板'}
    onPress={() => onChange(!isOpen)}
  />
);

type ActionRowProps = {
  title: string;
  /** The text at the right end, which names what a press does. */
  action: string;
  actionStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  onPress: () => void;
};

export function ActionRow({title, action, actionStyle, containerStyle, onPress}: ActionRowProps) {
  const looks = useTheme(rowLooks);
  return (
    <Pressable accessibilityRole="button" style={[looks.row, containerStyle]} onPress={onPress}>
      <Text style={looks.title}>{title}</Text>
      <Text style={[looks.action, actionStyle]} numberOfLines={1}>
        {action}
      </Text>
    </Pressable>
  );
}

type SwitchRowProps = {
  title: string;
  value: boolean;
  disabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  onValueChange: (value: boolean) => void;
};

export function SwitchRow({title, value, disabled, containerStyle, onValueChange}: SwitchRowProps) {
  const looks = useTheme(rowLooks);
  return (
    <View style={[looks.row, containerStyle]}>
      <Text style={looks.title}>{title}</Text>
      <Switch accessibilityLabel={title} value={value} disabled={disabled} onChange={onValueChange} />
    </View>
  );
}

export function Notice({children}: {children: string}) {
  const looks = useTheme(rowLooks);
  return <Text style={looks.notice}>{children}</Text>;
}

const rowLooks = (theme: Theme) =>
  StyleSheet.create({
    section: {
      paddingVertical: 10,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderColor: theme.color_divider_line,
    },
    sectionHead: {flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 28},
    row: {
      minHeight: 48,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderColor: theme.color_divider_line,
    },
    title: {flexGrow: 1, flexShrink: 0, color: theme.color_text_title, fontSize: 15},
    action: {flexShrink: 1, color: theme.color_brand_primary, fontSize: 14},
    notice: {paddingVertical: 8, color: theme.color_text_placeholder, fontSize: 13},
  });
