import {Container} from '@library/components';
import {useRouteParams} from '@library/core/navigation';
import {ShownHiddenList} from '@library/shared/ui/ShownHiddenList';
import {ScrollView, StyleSheet} from 'react-native';
import {useDispatch, useSelector} from 'react-redux';
import {colors, fonts, Text} from 'vantel';
import {columnSets} from '../../ranking/columns';
import {
  CUSTOMER_CONSUMPTION_COMPANY,
  customerConsumptionModeList,
  known,
  RANK,
  type RankingMode,
  teamConsumptionModeList,
} from '../../ranking/modes';
import type {BizState} from '../../store';
import {customizeListActions, indicatorEntries, resetIndicators} from '../../store/rankingColumns';

const Caption = ({text}: {text: string}) => <Text style={styles.caption}>{text}</Text>;

/** Chooses and sorts the columns of a ranking. All changes hold at once. */
export function CustomizeColumns() {
  const {type, isConsumerGoodsDept} = useRouteParams<'ostrel_biz_app', 'CustomizeColumns'>();
  const mode: RankingMode =
    known([...teamConsumptionModeList, ...customerConsumptionModeList], type) ?? CUSTOMER_CONSUMPTION_COMPANY;
  const hasRank = isConsumerGoodsDept === true || isConsumerGoodsDept === 'true';
  const {visible, hide} = useSelector(({CustomizeList}: BizState) => CustomizeList[indicatorEntries[mode]]);
  const dispatch = useDispatch();

  const isOffered = (id: string) => id !== RANK || hasRank;
  const itemsOf = (ids: readonly string[]) =>
    ids.filter(isOffered).map(id => ({id, name: columnSets[mode][id]?.title ?? ''}));
  const update = (change: Omit<Parameters<typeof customizeListActions.updateVisibleIndicators>[0], 'type'>) =>
    dispatch(customizeListActions.updateVisibleIndicators({type: mode, ...change}));

  /** Columns that aren't offered here keep their places among the others. */
  const sort = (sorted: readonly {id: string}[]) => {
    const ids = sorted.map(({id}) => id).values();
    update({status: 'sort', list: visible.map(id => (isOffered(id) ? (ids.next().value ?? id) : id))});
  };
  return (
    <Container
      useBackHeader
      style={styles.page}
      headerProps={{
        title: '自定义列',
        rightNode: [
          {text: '恢复默认', textStyle: styles.reset, handler: () => void dispatch(resetIndicators[mode]())},
        ],
      }}
      routeName="CustomizeColumns"
    >
      <ScrollView>
        <ShownHiddenList
          isRuled
          nameStyle={fonts.h4}
          shown={itemsOf(visible)}
          hidden={itemsOf(hide)}
          shownHead={<Caption text="已显示的指标" />}
          hiddenHead={<Caption text="已隐藏的指标" />}
          onHide={({id}) => void update({status: 'remove', index: visible.indexOf(id)})}
          onShow={({id}) => void update({status: 'add', index: hide.indexOf(id)})}
          onSorted={sort}
        />
      </ScrollView>
    </Container>
  );
}

const styles = StyleSheet.create({
  page: {backgroundColor: colors.background},
  reset: fonts.h5,
  caption: {
    paddingHorizontal: 16,
    paddingVertical: 12,
    color: colors.grey_9,
    fontSize: 15,
    lineHeight: 21,
    fontWeight: '500',
  },
});
