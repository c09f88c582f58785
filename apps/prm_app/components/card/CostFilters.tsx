import {labelOf, type Option, OptionSheet} from '@library/shared/pickers';
import {ModeSwitch} from '@library/shared/ui';
import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme} from 'vantel';
import {type DateDimension, periods, type SelfOp, selfOperations} from '../../api/options';
import {channelEvents, type Place} from '../../events';

type FilterProps<Value> = {value: Value; onChange: (value: Value) => void; place: Place};

export type PeriodPickerProps = FilterProps<DateDimension> & {
  /** All, unless told. */
  options?: readonly Option<DateDimension>[] | undefined;
};

export function PeriodPicker({value, onChange, place, options = periods}: PeriodPickerProps) {
  const looks = useTheme(pickerLooks);
  const [isOpen, setOpen] = useState(false);
  const choose = (chosen: DateDimension | undefined) => {
    if (!chosen) return;
    onChange(chosen);
    channelEvents.reportClick(place, 'date', labelOf(periods, chosen) ?? '');
  };
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="时间筛选"
        hitSlop={8}
        style={looks.pill}
        onPress={() => setOpen(true)}
      >
        <Text style={looks.text}>{labelOf(periods, value)}</Text>
        <Icon name="down" size={12} color={looks.text.color} />
      </Pressable>
      <OptionSheet<DateDimension>
        isCentred
        visible={isOpen}
        options={options}
        value={value}
        onClose={() => setOpen(false)}
        onConfirm={choose}
      />
    </>
  );
}

export const SelfOpSwitch = ({value, onChange, place}: FilterProps<SelfOp>) => (
  <ModeSwitch<SelfOp>
    data={selfOperations}
    value={value}
    onChange={(chosen, _at, {label}) => {
      onChange(chosen);
      channelEvents.reportClick(place, 'selfOp', label);
    }}
  />
);

const pickerLooks = (theme: Theme) =>
  StyleSheet.create({
    pill: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 2,
      paddingHorizontal: 10,
      paddingVertical: 3,
      borderRadius: 12,
      backgroundColor: theme.grey_2,
    },
    text: {fontSize: 12, lineHeight: 18, color: theme.grey_10},
  });
