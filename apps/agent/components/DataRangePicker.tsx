import {useDraft} from '@library/shared/pickers';
import {BottomSheet} from '@library/shared/ui';
import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Button, fonts, Icon, Radio, Text, type Theme, useTheme, View} from 'vantel';
import {labelOf, type PeriodName, TIME_OPTIONS} from '../filters/periods';

export type DataRangePickerProps = {
  value: PeriodName;
  /** Called even if the same period is confirmed again. */
  onChange: (period: PeriodName) => void;
};

/** The period that a detail page shows, and the sheet in which another is chosen. */
export function DataRangePicker({value, onChange}: DataRangePickerProps) {
  const looks = useTheme(pickerLooks);
  const [isOpen, setOpen] = useState(false);
  const [pending, setPending] = useDraft(value, isOpen);
  const close = () => setOpen(false);
  return (
    <>
      <Pressable accessibilityRole="button" style={looks.chip} onPress={() => setOpen(true)}>
        <Text style={looks.chipText}>{labelOf(value)}</Text>
        <Icon name="down-filled" size={10} color={looks.chipText.color} />
      </Pressable>
      <BottomSheet
        visible={isOpen}
        title="数据范围"
        cancelText=""
        confirmText={
          <View accessibilityRole="image" accessibilityLabel="关闭">
            <Icon name="close" size={16} color={looks.chipText.color} />
          </View>
        }
        onConfirm={close}
        onClose={close}
      >
        <Radio data={TIME_OPTIONS} value={pending} onChange={setPending} />
        <Button
          title="确定设置"
          style={looks.button}
          onPress={() => {
            onChange(pending);
            close();
          }}
        />
      </BottomSheet>
    </>
  );
}

const pickerLooks = (theme: Theme) =>
  StyleSheet.create({
    chip: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: theme.padding_xxs,
      paddingHorizontal: theme.padding_md,
      paddingVertical: theme.padding_xxs,
      borderRadius: 20,
      backgroundColor: theme.color_bg_base,
    },
    chipText: {color: theme.color_text_content, ...fonts.h7},
    button: {margin: theme.padding_md},
  });
