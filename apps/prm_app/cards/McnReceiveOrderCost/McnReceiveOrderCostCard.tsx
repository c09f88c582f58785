import {useStoredValues} from '@library/shared/data';
import {ModeSwitch} from '@library/shared/ui';
import {type DateRangeValue, getDefaultDateRangeValue, optionOr} from '../../api';
import {HomeCardFrame} from '../../components/card/HomeCardFrame';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {DateRangeFilter} from '../../components/widgets/DateRangeFilter';
import {channelEvents} from '../../events';
import {McnActualIncomePanel} from './McnActualIncomePanel';
import {McnRealtimeIncomePanel} from './McnRealtimeIncomePanel';

const place = {cardName: 'MCNCorribGMV收入', cardCode: 'mcn_receive_order_cost'};

const tabs = [
  {value: 'realtimeIncome', label: 'MCN实时接单'},
  {value: 'actualIncome', label: 'MCN结算实收'},
] as const;
type Tab = (typeof tabs)[number]['value'];

/** MCN institutions' income from orders: today's so far, or the settled income of a period. */
export function McnReceiveOrderCostCard({departmentList}: ChannelCardProps) {
  const {values, change} = useStoredValues<{activeTabKey: Tab; dateRangeValue: DateRangeValue}>(
    'prm_app_MCN_RECEIVE_ORDER_COST',
    {activeTabKey: 'realtimeIncome', dateRangeValue: getDefaultDateRangeValue()},
  );
  const tab = values && optionOr<Tab>(tabs, values.activeTabKey, 'realtimeIncome');
  return (
    <HomeCardFrame
      name={place.cardName}
      code={place.cardCode}
      extra={
        values &&
        tab === 'actualIncome' && (
          <DateRangeFilter
            value={values.dateRangeValue}
            onChange={dateRangeValue => void change({dateRangeValue})}
            place={place}
          />
        )
      }
    >
      {values && tab && (
        <>
          <ModeSwitch<Tab>
            data={tabs}
            value={tab}
            onChange={(activeTabKey, _at, {label}) => {
              void change({activeTabKey});
              channelEvents.reportTabClick(place, label);
            }}
          />
          {tab === 'realtimeIncome' ? (
            <McnRealtimeIncomePanel departmentList={departmentList} />
          ) : (
            <McnActualIncomePanel departmentList={departmentList} dateRangeValue={values.dateRangeValue} />
          )}
        </>
      )}
    </HomeCardFrame>
  );
}
