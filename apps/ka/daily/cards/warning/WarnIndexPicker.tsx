/*
 * Lets the user tick warnings of one day in a dialog and hands the ticked ones over on confirm.
 * The list is loaded for dailyReportDate, narrowed by the search text and drawn as rows, whose
 * presses go through toggle into picked. The ticks are dropped when the dialog has closed, while
 * the search text stays.
 */
import {useRequest} from '@library/shared/data';
import {call, listOf} from '@library/shared/http';
import {SearchField} from '@library/shared/search';
import {LoadState} from '@library/shared/ui';
import {useEffect, useEffectEvent, useState} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {Placeholder, type Theme, useTheme, View} from 'vantel';
import {BottomDialog} from '../../../components/BottomDialog';
import {dailyReportApi} from '../../api';
import type {WarnIndexRecord} from './warnIndex';
import {WarnIndexOption} from './WarnIndexOption';

type Warnings = readonly WarnIndexRecord[];

type WarnIndexPickerProps = {
  visible: boolean;
  dailyReportDate: string;
  /** The warnings that are in the section already. */
  selectedList: Warnings;
  onCancel: () => void;
  /** Gets the warnings in the order in which they were picked. */
  onConfirm: (warnings: Warnings) => void;
};

/**
 * One shared empty list: setting picked to it again changes nothing for React, which compares by
 * identity.
 */
const none: Warnings = [];
/**
 * Compares keys, not objects, because a reloaded list holds new objects for the same warnings.
 */
const has = (warnings: Warnings, {businessKey}: WarnIndexRecord) =>
  warnings.some(one => one.businessKey === businessKey);

export function WarnIndexPicker({
  visible,
  dailyReportDate,
  selectedList,
  onCancel,
  onConfirm,
}: WarnIndexPickerProps) {
  const looks = useTheme(pickerLooks);
  const [text, setText] = useState('');
  const [picked, setPicked] = useState(none);
  const {data, isLoading, error, reload} = useRequest<Warnings>({
    request: async () => listOf(await call(dailyReportApi.getWarnIndexList, {dailyReportDate})),
    defaultData: none,
    trigger: [dailyReportDate],
  });
  // Reads the latest error without being a dependency of the effect below. As a dependency, each
  // new error would start another load while the dialog is open.
  const tryAgain = useEffectEvent(() => {
    if (error !== undefined) void reload();
  });
  useEffect(() => {
    if (visible) tryAgain();
  }, [visible]);

  // Adds at the end, so picked keeps the order of the ticks: with A and B ticked, unticking A and
  // ticking it again gives B, A.
  const toggle = (warning: WarnIndexRecord) =>
    setPicked(old =>
      has(old, warning) ? old.filter(one => one.businessKey !== warning.businessKey) : [...old, warning],
    );
  // Empty text keeps each warning that has an indexName; the match heeds upper and lower case.
  const found = data.filter(({indexName}) => indexName?.includes(text));

  // The ticks go only after the closing animation, so they don't vanish in sight. The reload
  // button needs an error: a search without a match shows the plain placeholder.
  return (
    <BottomDialog
      visible={visible}
      title="预警指标"
      height={window => window * 0.8}
      hasSafeBottomArea={false}
      onClose={onCancel}
      onConfirm={() => onConfirm(picked)}
      onAnimationEnd={isOpen => !isOpen && setPicked(none)}
    >
      <View style={looks.field}>
        <SearchField text={text} placeholder="请输入指标名称" onTyped={setText} />
      </View>
      <LoadState isLoading={isLoading}>
        {found.length === 0 ? (
          <Placeholder
            type="empty"
            buttonText={error === undefined ? undefined : '重新加载'}
            onPress={() => void reload()}
          />
        ) : (
          <ScrollView style={looks.list} keyboardShouldPersistTaps="handled">
            {found.map(warning => (
              <WarnIndexOption
                key={warning.businessKey}
                data={warning}
                checked={has(picked, warning)}
                disabled={has(selectedList, warning)}
                onClick={() => toggle(warning)}
              />
            ))}
          </ScrollView>
        )}
      </LoadState>
    </BottomDialog>
  );
}

const pickerLooks = (theme: Theme) =>
  StyleSheet.create({
    field: {paddingHorizontal: theme.padding_lg, paddingVertical: theme.padding_sm},
    list: {flex: 1, paddingHorizontal: theme.padding_lg},
  });
