import {addExactly} from '@library/shared/format';
import {BottomSheet} from '@library/shared/ui';
import {useCallback, useMemo, useState} from 'react';
import {Pressable, StyleSheet, useWindowDimensions} from 'react-native';
import {fonts, Text, type Theme, useTheme, View} from 'vantel';
import {formatMoneyForOverall, splitNumUnit} from '../../../kit';
import type {DiagnosisRow} from '../conclusion';
import {CollapseAllIcon, ExpandAllIcon} from '../icons';
import {getColumns, indentStyle} from './columns';
import {ExpandableTable} from './ExpandableTable';
import {getAllExpandKeys, toggled} from './tree';

type Groups = {rows: readonly DiagnosisRow[]};

function overviewItems({rows}: Groups) {
  const accounts = rows.flatMap(({children}) => children).filter(({diff}) => diff < 0);
  const fall = addExactly(...rows.map(({diff}) => Number(diff) || 0));
  const [amount, unit] = splitNumUnit(Math.abs(fall), formatMoneyForOverall);
  return [
    {label: '掉量集团', value: rows.length, unit: '个'},
    {label: '掉量账户', value: accounts.length, unit: '个'},
    {label: '掉量金额', value: amount, unit},
  ];
}

function OverviewFigures(groups: Groups) {
  const looks = useTheme(tableLooks);
  return (
    <View style={looks.overview}>
      {overviewItems(groups).map(({label, value, unit}) => (
        <View key={label} style={looks.item}>
          <Text style={looks.label}>{label}</Text>
          <Text style={looks.value}>
            {value}
            <Text style={looks.unit}>{unit}</Text>
          </Text>
        </View>
      ))}
    </View>
  );
}

export type DiagnosisTableDrawerProps = {
  visible: boolean;
  onClose: () => void;
  rows: readonly DiagnosisRow[];
  onDiagnose: (row: DiagnosisRow) => void;
};

/** All groups whose consumption has fallen, with their accounts and plans. */
export const DiagnosisTableDrawer = ({visible, onClose, ...content}: DiagnosisTableDrawerProps) => (
  <BottomSheet
    visible={visible}
    onClose={onClose}
    cancelText="关闭"
    title="掉量明细"
    height={window => window * 0.87}
    radius={20}
  >
    <DiagnosisTable {...content} />
  </BottomSheet>
);

function DiagnosisTable({rows, onDiagnose}: Pick<DiagnosisTableDrawerProps, 'rows' | 'onDiagnose'>) {
  const looks = useTheme(tableLooks);
  const {width: windowWidth} = useWindowDimensions();
  const [openKeys, setOpenKeys] = useState<readonly string[]>([]);
  const toggle = useCallback((_expand: boolean, key: string) => setOpenKeys(keys => toggled(keys, key)), []);
  const columns = useMemo(
    () => getColumns({windowWidth, onDiagnoseIconPress: onDiagnose, onExpand: toggle}),
    [windowWidth, onDiagnose, toggle],
  );
  const actions = [
    {label: '全部展开', icon: <ExpandAllIcon />, press: () => setOpenKeys(getAllExpandKeys(rows))},
    {label: '全部收起', icon: <CollapseAllIcon />, press: () => setOpenKeys([])},
  ];
  return (
    <>
      <OverviewFigures rows={rows} />
      <View style={looks.actions}>
        {actions.map(({label, icon, press}) => (
          <Pressable
            key={label}
            accessibilityRole="button"
            accessibilityLabel={label}
            hitSlop={8}
            onPress={press}
          >
            {icon}
          </Pressable>
        ))}
      </View>
      <ExpandableTable
        sticky
        data={rows}
        columns={columns}
        expandRowKeys={openKeys}
        onExpandRowKeysChange={setOpenKeys}
        indentStyle={indentStyle}
        headerStyle={looks.header}
      />
    </>
  );
}

const tableLooks = (theme: Theme) =>
  StyleSheet.create({
    overview: {flexDirection: 'row', paddingHorizontal: 12, paddingTop: 14},
    item: {flex: 1, alignItems: 'center', gap: 2},
    label: {...fonts.h7, color: theme.color_text_placeholder},
    value: {fontSize: 20, lineHeight: 28, fontWeight: theme.font_weight_semibold, color: theme.grey_11},
    unit: {fontSize: 12, fontWeight: theme.font_weight_regular},
    header: {minHeight: 38},
    actions: {
      flexDirection: 'row',
      justifyContent: 'flex-end',
      gap: 16,
      paddingHorizontal: 14,
      paddingVertical: 8,
    },
  });
