import {TabStrip} from '@library/shared/ui';
import {NewsDot} from './DotBadge';

type ReportListTabsProps<Key extends number | string> = {
  config: readonly {readonly key: Key; readonly label: string; readonly showBadge?: boolean}[];
  activeKey: Key;
  onChange: (key: Key) => void;
};

/** Tabs that may have news. */
export const ReportListTabs = <Key extends number | string>({
  config,
  activeKey,
  onChange,
}: ReportListTabsProps<Key>) => (
  <TabStrip
    tabs={config.map(({showBadge = false, ...tab}) => ({...tab, badge: showBadge && <NewsDot />}))}
    value={activeKey}
    lineStyle={{width: 22}}
    onChange={onChange}
  />
);
