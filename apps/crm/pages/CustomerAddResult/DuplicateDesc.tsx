import {InfoRows} from '@library/shared/ui';
import {type ReactNode, useState} from 'react';
import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {colors, fonts, Icon, Text, View} from 'vantel';
import type {DuplicateItem} from '../../api/report';
import {CopyText} from '../../components/CopyText';
import {cardLooks} from '../../components/looks';
import {SearchDrawer, wholeScreen} from '../../components/SearchDrawer';
import {ValueText} from '../../components/ValueText';

export const CONTENT_INFO_LIST: readonly {
  key: keyof DuplicateItem;
  label: string;
  render?: (item: DuplicateItem) => ReactNode;
}[] = [
  {
    key: 'customer_id',
    label: '客户ID：',
    render: ({customer_id}) => (customer_id ? <CopyText text={customer_id} /> : undefined),
  },
  {
    key: 'sale_name',
    label: '客户归属：',
    render: ({sale_name, sale_department_name}) => (
      <>
        <ValueText value={sale_name} style={styles.value} />
        <ValueText value={sale_department_name} style={styles.value} />
      </>
    ),
  },
  {key: 'duplicate_reason', label: '冲突原因：'},
  {key: 'duplicate_result', label: '冲突判定结果：'},
];

export type DuplicateDescProps = {dataSource: readonly DuplicateItem[]; onOpened: () => void};

/** Opens the list of existing customers that may be the reported one. */
export function DuplicateDesc({dataSource, onOpened}: DuplicateDescProps) {
  const [isOpen, setOpen] = useState(false);
  if (dataSource.length === 0) return null;
  const title = `疑似同一客户 (${dataSource.length})`;
  const open = () => {
    setOpen(true);
    onOpened();
  };
  return (
    <>
      <Pressable accessibilityRole="button" style={styles.row} onPress={open}>
        <Text style={styles.rowText}>{title}</Text>
        <Icon name="right" size={16} color={colors.grey_7} />
      </Pressable>
      <SearchDrawer
        title={title}
        visible={isOpen}
        height={wholeScreen}
        style={styles.drawer}
        onClose={() => setOpen(false)}
      >
        <ScrollView>
          {dataSource.map((item, at) => (
            <View key={item.customer_id || `at ${at}`} style={[cardLooks.card, styles.card]}>
              <Text selectable numberOfLines={2} style={cardLooks.title}>
                {item.customer_name || '--'}
              </Text>
              <InfoRows
                labelWidth={112}
                rows={CONTENT_INFO_LIST.map(({key, label, render}) => ({
                  label,
                  value: render ? render(item) : item[key],
                }))}
              />
            </View>
          ))}
          <Text style={styles.end}>没有更多了</Text>
        </ScrollView>
      </SearchDrawer>
    </>
  );
}

const line = StyleSheet.hairlineWidth;
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 16,
    borderTopWidth: line,
    borderBottomWidth: line,
    borderColor: colors.grey_4,
  },
  rowText: {fontSize: 15, lineHeight: 22, color: colors.grey_11},
  drawer: {backgroundColor: colors.background},
  card: {gap: 8},
  value: {...fonts.h5, color: colors.grey_11},
  end: {paddingVertical: 16, textAlign: 'center', ...fonts.h7, color: colors.grey_8},
});
