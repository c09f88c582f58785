import {WheelPicker} from '@library/common/nativeServices';
import {BottomSheet} from '@library/shared/ui';
import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {
  changed,
  type DayParts,
  dayOf,
  getDayListByYearMonth,
  getMonthList,
  getYearList,
  partsOf,
} from './dayParts';

/** Two days, the earlier one first, or none. */
export type DayRange = readonly string[];

type RangePickerProps = {
  visible: boolean;
  value: DayRange;
  onOk: (range: DayRange) => void;
  onClose: () => void;
};

export const RangePicker = (props: RangePickerProps) =>
  // Built anew at each opening, so that it begins with the current range.
  props.visible ? <Sheet {...props} /> : null;

const units = {year: '年', month: '月', day: '日'} as const;
const textOf = ({year, month, day}: DayParts) => `${year}年${month}月${day}日`;

function Sheet({value, onOk, onClose}: RangePickerProps) {
  const looks = useTheme(sheetLooks);
  const [ends, setEnds] = useState(() => [partsOf(value[0]), partsOf(value[1])] as const);
  const [side, setSide] = useState<0 | 1>(0);
  const end = ends[side];
  const lists = {
    year: getYearList(),
    month: getMonthList(),
    day: getDayListByYearMonth(end.year, end.month),
  };
  const finish = (range: DayRange) => {
    onOk(range);
    onClose();
  };
  const change = (next: Partial<DayParts>) =>
    setEnds(([first, last]) => (side === 0 ? [changed(first, next), last] : [first, changed(last, next)]));
  const endText = (at: 0 | 1) => (
    <Pressable accessibilityRole="tab" aria-selected={side === at} onPress={() => setSide(at)}>
      <Text style={[looks.end, side === at && looks.open]}>{textOf(ends[at])}</Text>
    </Pressable>
  );
  return (
    <BottomSheet
      visible
      title="选择时间"
      cancelText="重置"
      onCancel={() => finish([])}
      confirmText="确认"
      onConfirm={() => finish(ends.map(dayOf).toSorted())}
      onClose={onClose}
    >
      <View accessibilityRole="tablist" style={looks.ends}>
        {endText(0)}
        <Text style={looks.end}>至</Text>
        {endText(1)}
      </View>
      <View style={looks.wheels}>
        {(['year', 'month', 'day'] as const).map(unit => (
          <WheelPicker
            key={`${side}${unit}${lists[unit].length}`}
            label={units[unit]}
            style={looks.wheel}
            rowHeight={50}
            data={lists[unit].map(one => `${one}${units[unit]}`)}
            selectedIndex={Math.max(0, lists[unit].indexOf(end[unit]))}
            onChange={at => change({[unit]: lists[unit][at]})}
          />
        ))}
      </View>
    </BottomSheet>
  );
}

const sheetLooks = (theme: Theme) =>
  StyleSheet.create({
    ends: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      height: 48,
      paddingHorizontal: theme.padding_lg,
    },
    end: {fontSize: theme.font_size_subContent, color: theme.color_text_title},
    open: {color: theme.color_brand_primary},
    wheels: {flexDirection: 'row'},
    wheel: {flex: 1},
  });
