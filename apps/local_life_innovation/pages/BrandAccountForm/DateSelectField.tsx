import {useOpenSheet} from '@library/core/navigation';
import {toDate, writeDate} from '@library/shared/dates';
import {PickerField} from '@library/shared/ui';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {Calendar, View} from 'vantel';

export type DateSelectFieldProps = {
  /** "2034-05-14", or empty. */
  value: string;
  onChange: (day: string) => void;
};

const dayOf = (value: string) => {
  const date = toDate(value);
  return value && !Number.isNaN(date.getTime()) ? date : undefined;
};

export function DateSelectField({value, onChange}: DateSelectFieldProps) {
  const [isOpen, setOpen] = useState(false);
  const day = dayOf(value);
  const close = () => setOpen(false);
  useOpenSheet(isOpen, close);
  return (
    <>
      <View style={styles.field}>
        <PickerField text={day ? writeDate(day) : value} onPress={() => setOpen(true)} />
      </View>
      <Calendar
        visible={isOpen}
        isRange={false}
        value={day}
        onCancel={close}
        onMaskPress={close}
        onChange={(chosen = new Date()) => {
          close();
          onChange(writeDate(chosen));
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({field: {flex: 1}});
