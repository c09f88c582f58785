import type {ReactNode} from 'react';
import {Pressable, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors, fonts, type TableColumn, Text, View} from 'vantel';
import {webStyle} from 'vantel/inner';
import {RatioText, SignedNumberText} from '../../../kit';
import type {DiagnosisRow} from '../conclusion';
import {DiagnoseIcon} from '../icons';
import type {FlatRow} from './tree';

export type DiagnosisFlatRow = FlatRow<DiagnosisRow>;

export const cellBgColors = [colors.white, '#F8F8F8', '#F1F1F1'] as const;
const colorOf = (level: number) => cellBgColors[Math.min(level, cellBgColors.length - 1)];
export const getExpandRowIndent = (level: number) => (level < 2 ? 30 * level : 46);

export const indentStyle = ({_level: level}: DiagnosisFlatRow) => ({
  paddingLeft: getExpandRowIndent(level),
  backgroundColor: colorOf(level),
});

const rankColors = [colors.danger_6, colors.warning_6, colors.warning_4];
export const getSeriesNumberColor = (index: number) => rankColors[index] ?? colors.grey_9;

type MyCellProps = {
  level: number;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Deeper rows are darker. */
export function MyCell({level, onPress, style, children}: MyCellProps) {
  const look = [styles.cell, {backgroundColor: colorOf(level)}, style];
  if (!onPress) return <View style={look}>{children}</View>;
  return (
    // Not marked as a button, as there is one in it. The arrow before it says whether the row is open.
    <Pressable style={({pressed}) => [look, pressed && styles.pressed]} onPress={onPress}>
      {children}
    </Pressable>
  );
}

const tags = {
  account: {text: '户', color: colors.primary_6, backgroundColor: colors.primary_1},
  plan: {text: '广', color: colors.warning_6, backgroundColor: colors.warning_1},
};

function NameCell({row, onExpand, onDiagnoseIconPress}: {row: DiagnosisFlatRow} & ColumnActions) {
  const {name, key, _level: level, _expanded: isOpen, _canExpanded: canOpen, _path: path} = row;
  const [rank = 0] = path;
  const {text, color, backgroundColor} = tags[level === 1 ? 'account' : 'plan'];
  return (
    <MyCell
      level={level}
      onPress={canOpen ? () => onExpand(!isOpen, key, row) : undefined}
      style={[styles.name, !canOpen && styles.leaf]}
    >
      {level > 0 ? (
        <Text style={[styles.tag, {color, backgroundColor}]}>{text}</Text>
      ) : (
        <Text style={[styles.rank, {color: getSeriesNumberColor(rank)}]}>{rank + 1}</Text>
      )}
      <Text numberOfLines={1} style={[styles.text, styles.nameText]}>
        {name}
      </Text>
      {level > 0 && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`诊断${name}`}
          hitSlop={10}
          onPress={() => onDiagnoseIconPress(row)}
        >
          <DiagnoseIcon />
        </Pressable>
      )}
    </MyCell>
  );
}

type ColumnActions = {
  onDiagnoseIconPress: (row: DiagnosisFlatRow) => void;
  onExpand: (expand: boolean, key: string, row: DiagnosisFlatRow) => void;
};

const DIFF_WIDTH = 64;

export function getColumns({
  windowWidth,
  ...actions
}: ColumnActions & {windowWidth: number}): readonly TableColumn<DiagnosisFlatRow>[] {
  const nameWidth = Math.max(0.5 * windowWidth, 230);
  const figure = {align: 'center', style: styles.column} as const;
  return [
    {
      title: '集团-账户-计划',
      key: 'name',
      width: nameWidth,
      align: 'left',
      style: styles.column,
      textStyle: styles.nameTitle,
      render: (_name, row) => <NameCell row={row} {...actions} />,
    },
    {
      ...figure,
      title: '环比差值',
      key: 'diff',
      width: DIFF_WIDTH,
      render: (diff: number, {_level: level}) => (
        <MyCell level={level}>
          <SignedNumberText
            type="money"
            value={diff}
            showSigns
            useTextWrapper
            style={styles.figure}
            textStyle={styles.text}
          />
        </MyCell>
      ),
    },
    {
      ...figure,
      title: '环比',
      key: 'ratio',
      width: Math.max(windowWidth - nameWidth - DIFF_WIDTH, 64),
      render: (ratio: number, {_level: level}) => (
        <MyCell level={level}>
          <RatioText value={ratio} style={styles.text} />
        </MyCell>
      ),
    },
  ];
}

const styles = StyleSheet.create({
  // The cell's own box fills it.
  column: {paddingHorizontal: 0, paddingVertical: 0, justifyContent: 'center'},
  cell: {flexGrow: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 4},
  name: {flex: 1, minWidth: 0, flexDirection: 'row', justifyContent: 'flex-start', gap: 6, paddingRight: 8},
  // Takes the room of the icon that opens a row, which this row doesn't have.
  leaf: {paddingLeft: 24},
  nameTitle: {paddingLeft: 12},
  nameText: {flexShrink: 1, color: colors.grey_11},
  text: fonts.h7,
  figure: webStyle({textAlign: 'center'}),
  tag: {width: 16, height: 16, borderRadius: 2, textAlign: 'center', fontSize: 10, lineHeight: 16},
  rank: {minWidth: 8, textAlign: 'center', fontSize: 13, lineHeight: 18, fontWeight: '600'},
  pressed: {opacity: 0.8},
});
