import {type SaleVisit, TASK_STATUS} from '@library/shared/localLife';
import {StatusTag} from '@library/shared/ui';
import {useRef} from 'react';
import {StyleSheet} from 'react-native';
import {colors, fonts, Icon, SwipeRow, type SwipeRowHandle, Text, type Theme, useTheme, View} from 'vantel';

/** The hours and minutes of "2024-05-01 14:30:00". */
const clockOf = (time?: string | null) => time?.slice(11, 16) ?? '';

const tags = {
  1: {color: '#4A88FF', backgroundColor: '#EBF2FF', borderColor: '#8AB3FF'},
  2: {color: colors.primary_6, backgroundColor: colors.primary_1, borderColor: colors.primary_6},
  3: {color: '#FF8642', backgroundColor: '#FFF2EB', borderColor: '#FF9D64'},
};

type Props = {
  visit: SaleVisit;
  onPress: () => void;
  onDelete: () => void;
  /** Called when the row uncovers its action, so that another open row can close. */
  onSwiped: (row: SwipeRowHandle | null) => void;
};

export function VisitRow({visit, onPress, onDelete, onSwiped}: Props) {
  const row = useRef<SwipeRowHandle>(null);
  const looks = useTheme(rowLooks);
  const {theme, visit_time, end_time, type, type_name, status, status_name} = visit;
  const address = visit.visit_address || visit.address;
  const isDone = status === TASK_STATUS.FINISHED;
  const trash = <Icon name="trash" size={20} color={colors.white} />;
  const remove = () => {
    row.current?.closeRow();
    onDelete();
  };
  return (
    <SwipeRow
      ref={row}
      disableLeftSwipe={isDone}
      right={[{icon: trash, accessibilityLabel: '删除', width: 64, style: styles.delete, onPress: remove}]}
      swipeGestureBegan={() => onSwiped(row.current)}
      onPress={onPress}
    >
      <View style={styles.row}>
        <View style={styles.texts}>
          <View style={styles.line}>
            <Text numberOfLines={1} style={styles.name}>
              {visit.opportunity_name}
            </Text>
            <StatusTag text={type_name} status={type} table={tags} textStyle={styles.tag} />
          </View>
          <Text style={styles.text}>{`${clockOf(visit_time)}~${clockOf(end_time)}`}</Text>
          {!!theme && (
            <Text numberOfLines={2} style={styles.text}>
              {theme}
            </Text>
          )}
          {!!address && (
            <View style={styles.line}>
              <Icon name="location" size={12} color={colors.grey_9} />
              <Text numberOfLines={1} style={[styles.text, styles.address]}>
                {address}
              </Text>
            </View>
          )}
        </View>
        <Text style={isDone ? styles.done : looks.open}>{status_name}</Text>
      </View>
    </SwipeRow>
  );
}

const rowLooks = (theme: Theme) =>
  StyleSheet.create({open: {fontSize: 12, color: theme.color_brand_primary}});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    backgroundColor: colors.white,
  },
  texts: {flex: 1, minWidth: 0, gap: 4},
  line: {flexDirection: 'row', alignItems: 'center', gap: 4},
  name: {flexShrink: 1, ...fonts.h5, fontWeight: '500', color: colors.grey_11},
  tag: {fontSize: 10, lineHeight: 16},
  text: {...fonts.h7, color: colors.grey_10},
  address: {flex: 1},
  done: {fontSize: 12, color: colors.grey_9},
  delete: {backgroundColor: colors.danger_6},
});
