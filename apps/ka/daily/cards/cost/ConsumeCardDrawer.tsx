/*
 * Lets the user choose the days, and optionally the department, that a cost card covers. A tap on
 * a preset confirms at once with that single day, while the custom choice opens a calendar whose
 * range goes out when the sheet confirms. Department, active choice and dates are local state that
 * reads `drawerData` at mount only, so the owner has to remount the drawer to start it with other
 * values.
 */
import type {Id} from '@library/core/id';
import {toDate, writeDate} from '@library/shared/dates';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {CalendarCore, View} from 'vantel';
import {addDays} from 'vantel/inner';
import type {CardContainerProps} from '../DailyReportCard';
import {ScopeChoice, ScopeSheet} from '../ScopeSheet';
import {type CardRange, getInitialActivePreset, PRESET_CONFIG, PRESET_KEY, type PresetKey} from './presets';

export type CostScope = {
  /**
   * Start and end as day strings; both are undefined when a tapped card holds no period, and the
   * drawer then begins with the custom choice.
   */
  readonly consumeInitialRange: readonly (string | undefined)[];
  readonly deptId?: Id;
};

type ConsumeCardDrawerProps = {
  visible: boolean;
  drawerData: CostScope;
  deptInfo: CardContainerProps['deptInfo'];
  showDeptFilter?: boolean;
  onCancel: () => void;
  onConfirm: (range: CardRange, deptId?: Id) => void;
};

const {CUSTOMER} = PRESET_KEY;

/** A day is taken by one tap, a longer time is chosen in the calendar. */
export function ConsumeCardDrawer({
  drawerData: {consumeInitialRange, deptId: initialDeptId},
  showDeptFilter = true,
  onConfirm,
  ...sheet
}: ConsumeCardDrawerProps) {
  const [deptId, setDeptId] = useState(initialDeptId);
  const [active, setActive] = useState<PresetKey>(() => getInitialActivePreset(consumeInitialRange));
  // Depends on `active` above, because the calendar is prefilled only when the initial range
  // matches no preset. Missing days are dropped, so [undefined, undefined] becomes an empty
  // selection.
  const [dates, setDates] = useState<readonly Date[]>(() =>
    active === CUSTOMER ? consumeInitialRange.flatMap(day => (day ? toDate(day) : [])) : [],
  );
  // The last day the calendar accepts, since a custom period leaves out today. It is computed once
  // per mount.
  const [yesterday] = useState(() => addDays(new Date(), -1));

  function confirm() {
    const preset = PRESET_CONFIG.find(({key}) => key === active);
    if (preset) return onConfirm(preset.range(), deptId);
    // One chosen day serves as both start and end. With no day chosen, `onConfirm` is not called.
    const [start, end = start] = dates;
    if (start && end) onConfirm([writeDate(start), writeDate(end)], deptId);
  }

  return (
    <ScopeSheet
      {...sheet}
      title="选择消耗统计时间"
      height={active === CUSTOMER ? 580 : 214}
      showDeptFilter={showDeptFilter}
      deptId={deptId}
      onDeptChange={setDeptId}
      onConfirm={confirm}
    >
      <View style={styles.row}>
        {PRESET_CONFIG.map(({key, label, range}) => (
          <ScopeChoice
            key={key}
            label={label}
            isChosen={key === active}
            onPress={() => {
              // The range is handed over directly instead of through `confirm`, which in this
              // render would still see the previous `active`.
              setActive(key);
              onConfirm(range(), deptId);
            }}
          />
        ))}
      </View>
      <View style={styles.row}>
        <ScopeChoice
          label="自定义时间段（不包含今天）"
          isChosen={active === CUSTOMER}
          onPress={() => setActive(CUSTOMER)}
        />
      </View>
      {active === CUSTOMER && (
        <CalendarCore
          value={dates}
          maxDate={yesterday}
          onChange={(_day, range = []) => setDates(range)}
          style={styles.calendar}
        />
      )}
    </ScopeSheet>
  );
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: 8, marginTop: 8},
  calendar: {flex: 1, marginHorizontal: -12},
});
