import {TabStrip} from '@library/shared/ui';
import {StyleSheet, useWindowDimensions} from 'react-native';
import {NewsDot} from './DotBadge';

type ReportListTabsProps<Key extends number | string> = {
  config: readonly {readonly key: Key; readonly label: string; readonly showBadge?: boolean}[];
  activeKey: Key;
  onChange: (key: Key) => void;
};

/** On narrower phones the tabs would touch what stands beside them. */
const NARROW = 360;

/** Tabs with a dot for news. */
export const ReportListTabs = <Key extends number | string>({
  config,
  activeKey,
  onChange,
}: ReportListTabsProps<Key>) => (
  <TabStrip
    style={useWindowDimensions().width < NARROW && styles.narrow}
    tabs={config.map(({showBadge = false, ...tab}) => ({...tab, badge: showBadge && <NewsDot />}))}
    value={activeKey}
    lineStyle={{width: 22}}
    onChange={onChange}
  />
);

const styles = StyleSheet.create({narrow: {gap: 16}});
