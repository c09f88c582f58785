import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {DotBadge} from './DotBadge';

type ReportListTabsProps<Key extends string> = {
  config: readonly {readonly key: Key; readonly label: string; readonly showBadge?: boolean}[];
  activeKey: Key;
  onChange: (key: Key) => void;
};

export function ReportListTabs<Key extends string>({config, activeKey, onChange}: ReportListTabsProps<Key>) {
  const looks = useTheme(tabLooks);
  return (
    <View accessibilityRole="tablist" style={looks.tabs}>
      {config.map(({key, label, showBadge = false}) => {
        const isActive = key === activeKey;
        return (
          <View key={key} style={looks.tab}>
            <DotBadge
              showBadge={showBadge}
              accessibilityRole="tab"
              accessibilityState={{selected: isActive}}
              hitSlop={8}
              onPress={() => onChange(key)}
            >
              <Text style={[looks.label, isActive && looks.active]}>{label}</Text>
            </DotBadge>
            {isActive && <View style={looks.bar} />}
          </View>
        );
      })}
    </View>
  );
}

const tabLooks = (theme: Theme) =>
  StyleSheet.create({
    tabs: {flexDirection: 'row', gap: 24},
    tab: {height: 40, justifyContent: 'center'},
    label: {
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_h4,
      lineHeight: theme.line_height_h4,
    },
    active: {color: theme.color_text_title, fontWeight: theme.font_weight_medium},
    bar: {
      position: 'absolute',
      bottom: 0,
      alignSelf: 'center',
      width: 22,
      height: 2,
      borderRadius: 1,
      backgroundColor: theme.color_brand_primary,
    },
  });
