/*
 * Gallery cases for the sheet's ways of getting its height: from its content, fixed, limited and
 * turned. Each case passes its props through a small wrapper that holds the open state, so a
 * button opens the sheet and the sheet's own `onClose` shuts it.
 */
import {useState} from 'react';
import {ScrollView, Text} from 'react-native';
import {Button} from 'vantel';
import type {CaseProps} from '../../../tools/gallery/case';
import {BottomSheet, type BottomSheetProps} from './BottomSheet';

const lines = (count: number) =>
  Array.from({length: count}, (_, at) => <Text key={at} style={{padding: 12}}>{`第 ${at + 1} 行`}</Text>);

/**
 * `sheet` is spread last, so a case that passes `visible` or `onClose` replaces the wrapper's own.
 */
function Opened({button, ...sheet}: Partial<BottomSheetProps> & {button: string}) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Button title={button} onPress={() => setOpen(true)} />
      <BottomSheet visible={isOpen} onClose={() => setOpen(false)} {...sheet} />
    </>
  );
}

export const confirm = ({log}: CaseProps) => (
  <Opened button="确认" title="选择日期" onConfirm={() => log('onConfirm')}>
    {lines(3)}
  </Opened>
);

/**
 * In a window 800 high the sheet takes 696, however long the list is; the list scrolls inside it.
 */
export const fixedHeight = () => (
  <Opened button="占满" title="公司列表" cancelText="关闭" height={window => window * 0.87}>
    <ScrollView>{lines(40)}</ScrollView>
  </Opened>
);

/** The sheet is as high as its content, up to a limit. */
export const limited = () => (
  <Opened button="有限" title="说明" cancelText="关闭" maxHeight={window => window * 0.5}>
    <ScrollView>{lines(40)}</ScrollView>
  </Opened>
);

/**
 * No height is given, so the turned sheet takes its default `maxHeight` as a fixed height.
 */
export const landscape = ({log}: CaseProps) => (
  <Opened landscape button="横屏" title="选择公司" onConfirm={() => log('onConfirm')}>
    <ScrollView>{lines(40)}</ScrollView>
  </Opened>
);
