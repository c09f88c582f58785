import {usePageNavigation} from '@library/core/navigation';
import {DeptLabel} from '@library/shared/org';
import {Pressable, StyleSheet} from 'react-native';
import {useSelector} from 'react-redux';
import {colors, fonts, Icon, Text, View} from 'vantel';
import type {RankingMode} from '../../ranking/modes';
import type {BizState} from '../../store';
import {showDataNotes} from './dataNotes';

export type RankingHeadProps = {
  mode: RankingMode;
  isConsumerGoodsDept?: boolean;
  /** The salesperson for whom the page was opened. */
  saleName?: string;
  onPickDepartment: () => void;
};

/** The scope of the rows, the notes on their columns, and the way to choose other columns. */
export function RankingHead({mode, isConsumerGoodsDept, saleName, onPickDepartment}: RankingHeadProps) {
  const {navigateNext} = usePageNavigation<'ostrel_biz_app'>();
  const {departmentCanPicker, departmentText, saleInfo, isProvisional} = useSelector(
    ({DepartmentPicker}: BizState) => DepartmentPicker,
  );
  const canPick = saleName === undefined && departmentCanPicker;
  // If the departments couldn't be loaded, the rows are the user's own, not his department's.
  const ownName = (!isProvisional && saleInfo.auth_employee?.department) || departmentText;
  return (
    <View style={styles.head}>
      <View style={styles.scope}>
        {canPick ? (
          <DeptLabel
            label={departmentText}
            ellipsizeMode="head"
            iconName="down-filled"
            iconColor={colors.grey_9}
            textStyle={styles.name}
            onPress={onPickDepartment}
          />
        ) : (
          <Text
            numberOfLines={1}
            ellipsizeMode={saleName === undefined ? 'head' : 'tail'}
            style={styles.name}
          >
            {saleName ?? ownName}
          </Text>
        )}
      </View>
      <Pressable
        accessibilityRole="button"
        hitSlop={8}
        style={styles.notes}
        onPress={() => showDataNotes(isConsumerGoodsDept === true)}
      >
        <Icon name="question-outline" size={14} color={colors.grey_9} />
        <Text style={styles.notesText}>数据说明</Text>
      </Pressable>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="自定义列"
        hitSlop={20}
        onPress={() =>
          navigateNext({routeName: 'CustomizeColumns', params: {type: mode, isConsumerGoodsDept}})
        }
      >
        <Icon name="un-order" size={18} color={colors.grey_9} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: 44,
    paddingHorizontal: 12,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: colors.white,
  },
  scope: {flex: 1, flexDirection: 'row', alignItems: 'center'},
  name: {flexShrink: 1, color: colors.grey_11, ...fonts.h5, fontWeight: '500'},
  notes: {flexDirection: 'row', alignItems: 'center', gap: 2},
  notesText: {color: colors.grey_9, ...fonts.h7},
});
