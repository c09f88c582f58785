import {collectTabChange} from '@library/shared/localLife';
import {Pressable, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';

export type HeaderTab = {readonly key: string; readonly label: string};
export type HeaderTabsProps = {tabs: readonly HeaderTab[]; value: string; onChange: (key: string) => void};

/** In the place of a page's title: what the page shows. */
export function HeaderTabs({tabs, value, onChange}: HeaderTabsProps) {
  const looks = useTheme(tabLooks);
  return (
    <View style={looks.tabs} role="tablist">
      {tabs.map(({key, label}) => {
        const isActive = key === value;
        return (
          <Pressable
            key={key}
            accessibilityRole="tab"
            aria-selected={isActive}
            style={looks.tab}
            onPress={() => {
              onChange(key);
              collectTabChange(label);
            }}
          >
            <Text style={isActive ? looks.active : looks.idle}>{label}</Text>
            {isActive && <View style={looks.bar} />}
          </Pressable>
        );
      })}
    </View>
  );
}

const tabLooks = (theme: Theme) =>
  StyleSheet.create({
    tabs: {flexDirection: 'row', justifyContent: 'center', gap: 19},
    tab: {height: 40, alignItems: 'center', justifyContent: 'center'},
    active: {fontSize: 17, fontWeight: '600', color: theme.color_text_title},
    idle: {fontSize: 16, color: theme.color_text_placeholder},
    bar: {
      position: 'absolute',
      bottom: 0,
      width: 20,
      height: 3,
      borderRadius: 2,
      backgroundColor: theme.color_brand_primary,
    },
  });
