import {labelOf, type Option, OptionSheet, type OptionValue} from '@library/shared/pickers';
import {ModeSwitch} from '@library/shared/ui';
import {useState} from 'react';
import {type DateDimension, periods, type SelfOp, selfOperations} from '../../api';
import {channelEvents, type Place} from '../../events';
import {FilterButton} from '../widgets/FilterButton';

export type FilterProps<Value> = {value: Value; onChange: (value: Value) => void; place: Place};

export type FilterPickerProps<Value extends OptionValue> = FilterProps<Value> & {
  options: readonly Option<Value>[];
  /** The filter's name for screen readers. */
  name: string;
  /** The filter's name in reports. */
  filter: Parameters<typeof channelEvents.reportClick>[1];
  /** Has no background of its own. */
  isPlain?: boolean | undefined;
};

/** Shows the chosen value; a press opens the choice. */
export function FilterPicker<Value extends OptionValue>({
  value,
  onChange,
  place,
  options,
  name,
  filter,
  isPlain = false,
}: FilterPickerProps<Value>) {
  const [isOpen, setOpen] = useState(false);
  const choose = (chosen: Value | undefined) => {
    if (chosen === undefined) return;
    onChange(chosen);
    channelEvents.reportClick(place, filter, labelOf(options, chosen) ?? '');
  };
  return (
    <>
      <FilterButton
        text={labelOf(options, value)}
        name={name}
        isPlain={isPlain}
        onPress={() => setOpen(true)}
      />
      <OptionSheet<Value>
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

export type PeriodPickerProps = FilterProps<DateDimension> & {
  isPlain?: boolean;
  /** All periods by default. */
  options?: readonly Option<DateDimension>[] | undefined;
};

export const PeriodPicker = ({options = periods, ...props}: PeriodPickerProps) => (
  <FilterPicker options={options} name="时间筛选" filter="date" {...props} />
);

/** A choice among a few periods, side by side. */
export const PeriodSwitch = ({options = periods, value, onChange, place}: PeriodPickerProps) => (
  <ModeSwitch<DateDimension>
    data={options}
    value={value}
    style={{width: 56 * options.length}}
    onChange={(chosen, _at, {label}) => {
      onChange(chosen);
      channelEvents.reportClick(place, 'date', label);
    }}
  />
);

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
