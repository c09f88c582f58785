import {Pressable} from 'react-native';
import {Icon, type IconName, type Theme, useTheme} from 'vantel';

type HeaderActionProps = {label: string; icon: IconName; isActive?: boolean; onPress: () => void};

export function HeaderAction({label, icon, isActive = false, onPress}: HeaderActionProps) {
  const {active, usual} = useTheme(actionColors);
  return (
    <Pressable accessibilityRole="button" accessibilityLabel={label} hitSlop={8} onPress={onPress}>
      <Icon name={icon} size={20} color={isActive ? active : usual} />
    </Pressable>
  );
}

const actionColors = (theme: Theme) => ({active: theme.color_brand_primary, usual: theme.color_text_title});
