import {Pressable, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {webStyle} from 'vantel/inner';
import {pageTabList, type RankingTab, TAB_TEAM} from '../../ranking/modes';

/** Tabs for the two kinds of rankings, in place of the page's title. */
export function PageTabs({tab, onChange}: {tab: RankingTab; onChange: (tab: RankingTab) => void}) {
  const looks = useTheme(tabLooks);
  return (
    <View accessibilityRole="tablist" style={looks.tabs}>
      {pageTabList.map(({key, text}) => (
        <Pressable
          key={key}
          accessibilityRole="tab"
          accessibilityState={{selected: key === tab}}
          style={looks.tab}
          onPress={() => onChange(key)}
        >
          <Text style={[looks.text, key === tab && looks.shown]}>{text}</Text>
        </Pressable>
      ))}
      <View style={[looks.bar, {left: tab === TAB_TEAM ? 28 : 113}]} />
    </View>
  );
}

const tabLooks = (theme: Theme) =>
  StyleSheet.create({
    tabs: {flexDirection: 'row', width: 160, height: '100%'},
    tab: {flex: 1, alignItems: 'center', justifyContent: 'center'},
    text: {color: theme.color_text_placeholder, fontSize: 15, lineHeight: 21},
    shown: {
      color: theme.color_text_title,
      fontSize: 17,
      lineHeight: 24,
      fontWeight: theme.font_weight_medium,
    },
    bar: webStyle({
      position: 'absolute',
      bottom: 4,
      width: 20,
      height: 3,
      borderRadius: 2,
      backgroundColor: theme.color_brand_primary,
      transitionProperty: 'left',
      transitionDuration: '200ms',
    }),
  });
