import {Pressable, StyleSheet} from 'react-native';
import {Icon, type IconName, Text, type Theme, useTheme} from 'vantel';
import {Footer} from '../../components';

/** The height of the bar, without the phone's safe area. */
export const ACTION_BAR = 50;

export type Action = {label: string; icon: IconName; onPress: () => void};

/** The actions for the whole opportunity. The bar covers the end of the page. */
export function ActionBar({actions}: {actions: readonly Action[]}) {
  const looks = useTheme(barLooks);
  return (
    <Footer style={looks.bar} contentStyle={looks.row}>
      {actions.map(({label, icon, onPress}) => (
        <Pressable key={label} accessibilityRole="button" style={looks.action} onPress={onPress}>
          <Icon name={icon} size={20} color={looks.label.color} />
          <Text style={looks.label}>{label}</Text>
        </Pressable>
      ))}
    </Footer>
  );
}

const barLooks = (theme: Theme) =>
  StyleSheet.create({
    bar: {position: 'absolute', left: 0, right: 0, bottom: 0},
    row: {flexDirection: 'row', height: ACTION_BAR},
    action: {flex: 1, alignItems: 'center', paddingVertical: 8},
    label: {color: theme.color_text_content, fontSize: theme.font_size_h9, lineHeight: 14},
  });
