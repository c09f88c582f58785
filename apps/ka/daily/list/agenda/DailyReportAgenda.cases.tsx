import {writeDate} from '@library/shared/dates';
import {useState} from 'react';
import {colors, View} from 'vantel';
import {addDays} from 'vantel/inner';
import {DailyReportAgenda} from './DailyReportAgenda';

const dayBefore = (days: number) => writeDate(addDays(new Date(), -days));

/** On the last days somebody has written. */
export const marked = () => {
  const [selected, setSelected] = useState(dayBefore(1));
  const marks = [1, 2, 3, 6].map(days => [dayBefore(days), {marked: true, dotColor: colors.success_6}]);
  return (
    <View style={{height: 480}}>
      <DailyReportAgenda
        selected={selected}
        markedDates={Object.fromEntries(marks)}
        onDayPress={setSelected}
      />
    </View>
  );
};
