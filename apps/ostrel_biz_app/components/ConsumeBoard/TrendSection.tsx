import {getObjectItem, rememberObject, userInstance} from '@library/common/session';
import {useEffect} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {useDispatch, useSelector} from 'react-redux';
import {colors, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {DimensionSwitch} from '../../kit';
import type {BizState} from '../../store';
import type {ContextProps} from '../../store/context';
import {dataBoardActions, ECostTrendType} from '../../store/dataBoard';
import {RealtimeTrendChart} from './RealtimeTrendChart';
import {REAL_COST_DATA_TYPE} from './trendTypes';

const visibleKey = () => `consume_chart_visible_key_v1_${userInstance.getInfo().employeeId}`;

/** The trend behind the figures, which stays open or closed as the user left it. */
export function TrendSection({hasTypes, ...context}: ContextProps & {hasTypes: boolean}) {
  const looks = useTheme(sectionLooks);
  const dispatch = useDispatch();
  const isOpen = useSelector(({DataBoard}: BizState) => DataBoard.chartVisible);
  const chosenType = useSelector(({DataBoard}: BizState) => DataBoard.costTrendType);
  const costTrendType = hasTypes ? chosenType : ECostTrendType.hour;

  useEffect(() => {
    void getObjectItem(visibleKey(), {isVisible: false}).then(({isVisible}) =>
      dispatch(dataBoardActions.updateChartVisible(isVisible)),
    );
  }, [dispatch]);
  useEffect(() => {
    if (!hasTypes) dispatch(dataBoardActions.updateCostTrendType(ECostTrendType.hour));
  }, [dispatch, hasTypes]);

  const toggle = () => {
    dispatch(dataBoardActions.updateChartVisible(!isOpen));
    rememberObject(visibleKey(), {isVisible: !isOpen});
  };
  return (
    <View style={looks.section}>
      {isOpen && hasTypes && (
        <DimensionSwitch
          value={costTrendType}
          dimensions={REAL_COST_DATA_TYPE}
          onValueChange={type => dispatch(dataBoardActions.updateCostTrendType(type))}
          style={looks.types}
        />
      )}
      {isOpen && <RealtimeTrendChart {...context} costTrendType={costTrendType} />}
      <Pressable
        accessibilityRole="button"
        accessibilityState={{expanded: isOpen}}
        style={looks.toggle}
        onPress={toggle}
      >
        <Text style={looks.text}>消耗趋势</Text>
        <Icon name={isOpen ? 'up' : 'down'} size={12} color={colors.grey_10} />
      </Pressable>
    </View>
  );
}

const sectionLooks = (theme: Theme) =>
  StyleSheet.create({
    section: {marginTop: 10},
    types: {marginBottom: 8},
    toggle: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 2, paddingTop: 4},
    text: {fontSize: 12, color: theme.grey_10},
  });
