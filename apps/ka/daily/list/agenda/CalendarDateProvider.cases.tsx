import {writeDate} from '@library/shared/dates';
import {use} from 'react';
import {Button, Text, View} from 'vantel';
import {addDays} from 'vantel/inner';
import type {CaseProps} from '../../../../../tools/gallery/case';
import {CalendarDate, CalendarDateProvider, UPDATE_SOURCES} from './CalendarDateProvider';

function Days() {
  const {date = '', setDate, setDisabled} = use(CalendarDate) ?? {};
  const move = (days: number) =>
    setDate?.(writeDate(addDays(new Date(), days)), UPDATE_SOURCES.CALENDAR_INIT);
  return (
    <>
      <Text>{date}</Text>
      <Button title="昨天" onPress={() => move(-1)} />
      <Button title="明天" onPress={() => move(1)} />
      <Button title="锁定" onPress={() => setDisabled?.(true)} />
    </>
  );
}

/** Away from today, a button leads back to it. */
export const todayButton = ({log}: CaseProps) => (
  <View style={{height: 320}}>
    <CalendarDateProvider showTodayButton onDateChanged={(...values) => log('onDateChanged', ...values)}>
      <Days />
    </CalendarDateProvider>
  </View>
);
