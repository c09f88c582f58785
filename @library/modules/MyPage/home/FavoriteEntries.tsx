import {collectMyPageMyCasesPress, collectMyPageMyCustomerPress} from '@library/common/analytics';
import {Pressable, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {LineIcon} from '../LineIcon';
import {openEntry} from './openEntry';
import type {Entry} from './panels';

const reports: Readonly<Record<string, () => void>> = {
  MyCustomer: collectMyPageMyCustomerPress,
  MyCaseHub: collectMyPageMyCasesPress,
};

export function FavoriteEntries({entries}: {entries: readonly Entry[]}) {
  const looks = useTheme(favoriteLooks);
  return (
    <View style={looks.row}>
      {entries.map(entry => (
        <Pressable
          key={entry.key}
          accessibilityRole="button"
          style={looks.entry}
          onPress={() => {
            reports[entry.routeName ?? '']?.();
            openEntry(entry);
          }}
        >
          <LineIcon path={entry.icon} />
          <Text style={looks.name}>{entry.name}</Text>
        </Pressable>
      ))}
    </View>
  );
}

const favoriteLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      marginHorizontal: theme.margin_xs,
      borderRadius: theme.border_radius_xl,
      backgroundColor: theme.color_bg_white,
    },
    entry: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: theme.padding_sm,
      height: 56,
    },
    name: {color: theme.color_text_title, fontSize: theme.font_size_subTitle},
  });
