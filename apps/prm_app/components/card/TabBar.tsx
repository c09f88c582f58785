import {StyleSheet} from 'react-native';
import {type TabKey, Tabs} from '@norrvik-tesk/vantel';
import {channelEvents, type Place} from '../../events';

export type TabBarProps<Value extends TabKey> = {
  data: readonly {value: Value; label: string}[];
  value: Value;
  onChange: (value: Value) => void;
  place: Place;
};

/** Only the titles of tabs: the card draws the content of the open one below. */
export const TabBar = <Value extends TabKey>({data, value, onChange, place}: TabBarProps<Value>) => (
  <Tabs
    data={data.map(({value: tabKey, label}) => ({tabKey, title: label}))}
    activePage={value}
    tabBarAlign="left"
    tabBarStyle={styles.bar}
    tabBarItemStyle={styles.title}
    useGesture={false}
    style={styles.ownHeight}
    tabContentStyle={styles.ownHeight}
    onTabChange={(_item, key) => {
      const chosen = data.find(tab => tab.value === key);
      if (!chosen || key === value) return;
      onChange(chosen.value);
      channelEvents.reportTabClick(place, chosen.label);
    }}
  />
);

const styles = StyleSheet.create({
  ownHeight: {flexGrow: 0, flexShrink: 0, flexBasis: 'auto'},
  // The first title is aligned with the content below, and the others can scroll to the very edge.
  bar: {marginHorizontal: -12, paddingTop: 0},
  title: {paddingHorizontal: 12, paddingBottom: 0},
});
