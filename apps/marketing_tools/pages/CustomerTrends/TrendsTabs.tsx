import {type Mode, ModeSwitch} from '@library/shared/ui';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {type Theme, useTheme, View} from 'vantel';
import {ClueList} from '../../customers/clueList/ClueList';
import {RadarList} from '../../tracks/feed/RadarList';

const tabs: readonly (Mode<number> & {List: typeof ClueList})[] = [
  {label: '雷达', value: 1, List: RadarList},
  {label: '线索', value: 2, List: ClueList},
];

/** Tabs for the activities of visitors, and for the visitors themselves. Only the open one is mounted. */
export function TrendsTabs() {
  const looks = useTheme(tabLooks);
  const [activeIndex, setActiveIndex] = useState(0);
  const {value, List = RadarList} = tabs[activeIndex] ?? {};
  return (
    <View style={looks.page}>
      <View style={looks.band}>
        <ModeSwitch data={tabs} value={value} onChange={(_value, index) => setActiveIndex(index)} />
      </View>
      <List />
    </View>
  );
}

const tabLooks = (theme: Theme) =>
  StyleSheet.create({
    page: {flex: 1},
    band: {paddingHorizontal: 12, paddingVertical: 8, backgroundColor: theme.color_bg_white},
  });
