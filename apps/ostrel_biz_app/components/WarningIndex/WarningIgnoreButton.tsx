import {useOneAtATime} from '@library/shared/data';
import {call, tellFailure} from '@library/shared/http';
import {BottomSheet, useWorkToast} from '@library/shared/ui';
import {useState} from 'react';
import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {colors, Icon, Text, type Theme, Toast, useTheme} from 'vantel';
import {warningApi} from '../../api/warnings';
import {CardIcon} from '../../kit';
import {collectIgnoreIndex} from './events';
import {endOfPeriod, IgnorePeriod, ignorePeriods, type IgnorePeriodValue} from './ignorePeriods';

type BusinessOption = {value: string; label: string};

export type WarningIgnoreButtonProps = {
  businessOptions: readonly BusinessOption[];
  onSuccess: (businessCodes: readonly string[]) => void;
};

type Choice = {period: IgnorePeriodValue; codes: readonly string[]};
const nothing: Choice = {period: IgnorePeriod.week, codes: []};

/** Ignores whole types of warnings for a while. */
export function WarningIgnoreButton({businessOptions, onSuccess}: WarningIgnoreButtonProps) {
  const looks = useTheme(ignoreStyles);
  const [isOpen, setOpen] = useState(false);
  const [{period, codes}, setChoice] = useState(nothing);
  const close = () => {
    setOpen(false);
    setChoice(nothing);
  };
  const toggle = (code: string) =>
    setChoice(old => ({
      ...old,
      codes: old.codes.includes(code) ? old.codes.filter(one => one !== code) : [...old.codes, code],
    }));

  const during = useWorkToast();
  const [ignore, isIgnoring] = useOneAtATime(async () => {
    const fields = {blockEndTime: endOfPeriod(period), businessCode: codes};
    try {
      await during('忽略中...', call(warningApi.ignoreWarningIndex, fields));
    } catch (error) {
      tellFailure(error);
      return;
    }
    Toast.success('忽略成功');
    const ignored = businessOptions.filter(({value}) => codes.includes(value));
    void collectIgnoreIndex({date: period, business: ignored.map(({label}) => label).join(',')});
    close();
    onSuccess(codes);
  });

  return (
    <>
      <Pressable accessibilityRole="button" hitSlop={8} style={looks.chip} onPress={() => setOpen(true)}>
        <CardIcon name="hidden" size={12} />
        <Text style={looks.chipText}>忽略</Text>
      </Pressable>
      <BottomSheet
        visible={isOpen}
        title="忽略预警指标"
        cancelText="关闭"
        confirmText="确认"
        canConfirm={codes.length > 0 && !isIgnoring}
        minHeight={250}
        maxHeight={window => window * 0.8}
        onClose={close}
        onConfirm={() => void ignore()}
      >
        <ScrollView>
          <Text style={looks.title}>类型选择</Text>
          {businessOptions.map(({value, label}) => {
            const isChosen = codes.includes(value);
            return (
              <Pressable
                key={value}
                accessibilityRole="checkbox"
                aria-checked={isChosen}
                style={looks.row}
                onPress={() => toggle(value)}
              >
                <Icon
                  name={isChosen ? 'check-filled' : 'circle-outline'}
                  size={20}
                  color={isChosen ? colors.primary_6 : colors.grey_5}
                />
                <Text style={looks.label}>{label}</Text>
              </Pressable>
            );
          })}
          <Text style={looks.title}>忽略时间</Text>
          {ignorePeriods.map(({value, label}) => (
            <Pressable
              key={value}
              accessibilityRole="radio"
              aria-checked={value === period}
              style={looks.row}
              onPress={() => setChoice(old => ({...old, period: value}))}
            >
              <Text style={looks.label}>{label}</Text>
              {value === period && <Icon name="check" size={20} color={colors.primary_6} />}
            </Pressable>
          ))}
        </ScrollView>
      </BottomSheet>
    </>
  );
}

const ignoreStyles = (theme: Theme) =>
  StyleSheet.create({
    chip: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 3,
      paddingHorizontal: 8,
      paddingVertical: 3,
      borderRadius: 10,
      backgroundColor: 'rgba(255, 255, 255, 0.2)',
    },
    chipText: {fontSize: 12, lineHeight: 16, color: theme.white},
    title: {
      paddingTop: 16,
      paddingBottom: 4,
      paddingHorizontal: theme.padding_lg,
      fontSize: 13,
      color: theme.color_text_placeholder,
    },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      minHeight: 48,
      paddingHorizontal: theme.padding_lg,
    },
    label: {flex: 1, fontSize: theme.font_size_subTitle, color: theme.color_text_title},
  });
