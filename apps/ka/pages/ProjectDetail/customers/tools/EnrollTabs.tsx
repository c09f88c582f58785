/*
 * Switches the customer filter between all customers, enrolled ones and the rest. The chosen value
 * comes from the caller's filter, and a press changes only `displayCustomerType` in the latest
 * filter, so other filter changes made meanwhile survive.
 */
import {ModeSwitch} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {colors} from 'vantel';
import {Path, Svg} from 'vantel/inner';
import {DISPLAY_CUSTOMER_TYPE} from '../../../../projects/constants';
import type {CustomerFilterValue, SetCustomerFilter} from '../../../../projects/model/customerFilter';

const FLAME = 'M12 2c1 4 6 6 6 12a6 6 0 0 1-12 0c0-3 2-4.5 2.5-7C10 8 11 9 11 10.5 12.5 8 12.5 5 12 2Z';

/** Marks the tab of enrolled customers, whose progress towards rewards can be looked up there. */
const SprintBadge = () => (
  <Svg width={12} height={12} viewBox="0 0 24 24" style={styles.badge}>
    <Path d={FLAME} fill={colors.warning_6} />
  </Svg>
);

type EnrollTabsProps = {
  /**
   * Undefined is a choice of its own here: it selects the first tab, which doesn't filter by
   * enrolment.
   */
  value: CustomerFilterValue['displayCustomerType'];
  setFilterValue: SetCustomerFilter;
  /**
   * Only adds the flame to the tab for enrolled customers; the three tabs and their values stay
   * the same.
   */
  hasSprint: boolean;
};

const {ENROLL, UNENROLL} = DISPLAY_CUSTOMER_TYPE;

/** All customers, those who have enrolled, or the others. */
export const EnrollTabs = ({value, setFilterValue, hasSprint}: EnrollTabsProps) => (
  <ModeSwitch
    data={[
      {label: '全部', value: undefined},
      {label: '已报名', value: ENROLL, ...(hasSprint && {budget: <SprintBadge />})},
      {label: '未报名', value: UNENROLL},
    ]}
    value={value}
    style={styles.tabs}
    onChange={displayCustomerType => setFilterValue(previous => ({...previous, displayCustomerType}))}
  />
);

const styles = StyleSheet.create({
  tabs: {flex: 1, maxWidth: 240},
  badge: {marginTop: -10},
});
