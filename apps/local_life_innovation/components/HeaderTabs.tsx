import {collectTabChange} from '@library/shared/localLife';
import {TabStrip, type TabTitle} from '@library/shared/ui';
import {StyleSheet} from 'react-native';

export type HeaderTabsProps = {
  tabs: readonly TabTitle<string>[];
  value: string;
  onChange: (key: string) => void;
};

/** Tabs in place of a page's title. */
export const HeaderTabs = ({tabs, value, onChange}: HeaderTabsProps) => (
  <TabStrip
    tabs={tabs}
    value={value}
    style={styles.tabs}
    textStyle={styles.tab}
    openTextStyle={styles.open}
    lineStyle={styles.line}
    onChange={key => {
      onChange(key);
      collectTabChange(tabs.find(tab => tab.key === key)?.label ?? '');
    }}
  />
);

const styles = StyleSheet.create({
  tabs: {justifyContent: 'center', gap: 19},
  tab: {fontSize: 16},
  open: {fontSize: 17, fontWeight: '600'},
  line: {height: 3, borderRadius: 2},
});
