import {call, surely} from '@library/shared/http';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {Switch, Text, type Theme, useTheme, View} from 'vantel';
import {gatewayApi} from '../../app/api';
import {isReminderOn, type Reminder} from './reminders';

type ReminderRowProps = Reminder & {isFirst: boolean; wasOn: boolean};

/** The switch moves when the back end has agreed. */
export function ReminderRow({type, label, isFixed = false, isFirst, wasOn}: ReminderRowProps) {
  const looks = useTheme(rowLooks);
  const [isOn, setOn] = useState(wasOn);
  const update = surely(
    (wish: boolean) => call(gatewayApi.updateSettings, {setting_type: type, setting_value: wish ? 1 : 0}),
    async wish => {
      const {items} = (await call(gatewayApi.getSettings, {}, {quiet: true})) ?? {};
      return !!items && isReminderOn(items, type) === wish;
    },
  );
  const change = (wish: boolean) =>
    update(wish).then(
      () => setOn(wish),
      () => {},
    );
  return (
    <View style={[looks.row, !isFirst && looks.ruled]}>
      <Text style={looks.label}>{label}</Text>
      {!isFixed && (
        <Switch accessibilityLabel={label} size="md" value={isOn} onChange={wish => void change(wish)} />
      )}
    </View>
  );
}

const rowLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {flexDirection: 'row', alignItems: 'center', minHeight: 52, gap: 12},
    ruled: {borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: theme.color_divider_line},
    label: {flex: 1, fontSize: theme.font_size_base, color: theme.color_text_title},
  });
