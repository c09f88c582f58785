/*
 * Switches between the amounts due next and the income of a period, and remembers the chosen tab.
 * Only the panel of the active tab is mounted, so the other one makes no request.
 */
import {useStoredValues} from '@library/shared/data';
import {View} from '@norrvik-tesk/vantel';
import {optionOr, type OrderView, orderViews} from '../../api';
import {DetailButton} from '../../components/card/DetailButton';
import {HomeCardFrame} from '../../components/card/HomeCardFrame';
import {TabBar} from '../../components/card/TabBar';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {McnOrderFuturePanel} from './McnOrderFuturePanel';
import {McnOrderIncomePanel} from './McnOrderIncomePanel';

/**
 * The code also goes with the tab bar and the income panel, which get the whole `place`.
 */
const place = {cardName: 'MCNCorrib下单', cardCode: 'mcn_order_cost'};

/** Customers' orders from MCN institutions, and the amounts that fall due next. */
export function McnOrderCostCard({departmentList}: ChannelCardProps) {
  const {values, change} = useStoredValues<{activeTab: OrderView}>('prm_app_MCN_ORDER_COST', {
    activeTab: 'future',
  });
  // Undefined until the store has been read, so that no panel mounts and asks for data before the
  // tab is known. The stored value is checked against `orderViews`, with 'future' as the fallback.
  const activeTab = values && optionOr<OrderView>(orderViews, values.activeTab, 'future');
  // The details open for the last department of the list, or without one if the list is empty.
  return (
    <HomeCardFrame
      name={place.cardName}
      code={place.cardCode}
      extra={<DetailButton routeName="MCNOrderCostDetail" params={{dept: departmentList.at(-1)}} />}
    >
      {activeTab && (
        <View style={{gap: 12}}>
          <TabBar<OrderView>
            data={orderViews}
            value={activeTab}
            onChange={chosen => void change({activeTab: chosen})}
            place={place}
          />
          {activeTab === 'future' ? (
            <McnOrderFuturePanel departmentList={departmentList} />
          ) : (
            <McnOrderIncomePanel departmentList={departmentList} place={place} />
          )}
        </View>
      )}
    </HomeCardFrame>
  );
}
