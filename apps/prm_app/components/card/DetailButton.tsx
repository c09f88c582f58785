import appEventBus from '@library/core/eventBus';
import type {PageName, PageParams} from '@library/core/navigation';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme} from 'vantel';

export type DetailButtonProps<Page extends PageName<'prm_app'>> = {
  routeName: Page;
  params: PageParams<'prm_app', Page>;
  text?: string;
};

/** Leads from a card to the page that breaks its figures down. */
export function DetailButton<Page extends PageName<'prm_app'>>({
  routeName,
  params,
  text = '详情',
}: DetailButtonProps<Page>) {
  const looks = useTheme(buttonLooks);
  return (
    <Pressable
      accessibilityRole="button"
      hitSlop={8}
      style={looks.button}
      onPress={() => appEventBus.appNavigate({appKey: 'prm_app', routeName, params})}
    >
      <Text style={looks.text}>{text}</Text>
      <Icon name="right" size={12} color={looks.text.color} />
    </Pressable>
  );
}

const buttonLooks = (theme: Theme) =>
  StyleSheet.create({
    button: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 2,
      paddingLeft: 10,
      paddingRight: 6,
      paddingVertical: 3,
      borderRadius: 12,
      backgroundColor: theme.grey_2,
    },
    text: {fontSize: 12, lineHeight: 18, color: theme.grey_10},
  });
