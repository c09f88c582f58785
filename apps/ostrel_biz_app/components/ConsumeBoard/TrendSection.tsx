import {FoldButton} from '@library/shared/ui';
import {getObjectItem, rememberObject, userInstance} from '@library/common/session';
import {useEffect} from 'react';
import {StyleSheet} from 'react-native';
import {useDispatch, useSelector} from 'react-redux';
import {colors, View} from 'vantel';
import {DimensionSwitch} from '../../kit';
import type {BizState} from '../../store';
import type {ContextProps} from '../../store/context';
import {dataBoardActions, ECostTrendType} from '../../store/dataBoard';
import {RealtimeTrendChart} from './RealtimeTrendChart';
import {REAL_COST_DATA_TYPE} from './trendTypes';

const visibleKey = () => `consume_chart_visible_key_v1_${userInstance.getInfo().employeeId}`;

/** The trend of the consumption, which the user can open and close. His choice stays. */
export function TrendSection({hasTypes, ...context}: ContextProps & {hasTypes: boolean}) {
  const dispatch = useDispatch();
  const isOpen = useSelector(({DataBoard}: BizState) => DataBoard.chartVisible);
  const chosenType = useSelector(({DataBoard}: BizState) => DataBoard.costTrendType);
  const costTrendType = hasTypes ? chosenType : ECostTrendType.hour;

  useEffect(() => {
    void getObjectItem(visibleKey(), {isVisible: false}).then(({isVisible}) =>
      dispatch(dataBoardActions.updateChartVisible(isVisible)),
    );
  }, [dispatch]);

  const toggle = () => {
    dispatch(dataBoardActions.updateChartVisible(!isOpen));
    rememberObject(visibleKey(), {isVisible: !isOpen});
  };
  return (
    <View style={styles.section}>
      {isOpen && hasTypes && (
        <DimensionSwitch
          value={costTrendType}
          dimensions={REAL_COST_DATA_TYPE}
          onValueChange={type => dispatch(dataBoardActions.updateCostTrendType(type))}
          style={styles.types}
        />
      )}
      {isOpen && <RealtimeTrendChart {...context} costTrendType={costTrendType} />}
      <FoldButton
        isOpen={isOpen}
        text="消耗趋势"
        color={colors.grey_10}
        style={styles.toggle}
        onPress={toggle}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: {marginTop: 10},
  types: {marginBottom: 8},
  toggle: {paddingTop: 4},
});
