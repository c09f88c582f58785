/*
 * Searches customers, companies or groups and returns the tapped row as card data. Kind and dates
 * are held here, while the search sheet supplies keyword and page to `fetchRows`. The same
 * `period` goes into the request and into the confirmed card, so the stored figures stay tied to
 * the days they were fetched for. The start values are read at mount only, so a new start needs a
 * new mount.
 */
import {useToday} from '@library/core/today';
import {call} from '@library/shared/http';
import {toDate, writeDate} from '@library/shared/dates';
import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {fonts, Icon, Text, type Theme, useTheme} from 'vantel';
import {DateRangePicker} from '../../../components/DateRangePicker';
import {CUSTOMER_STATISTICS_DIMENSION_VAL} from '../../../projects/constants';
import {formatDailyReportCardDate} from '../../../text/days';
import {dailyGateway} from '../../api';
import {ChoiceTags} from '../../pickers/ChoiceTags';
import {PagedSearchSheet} from '../../pickers/PagedSearchSheet';
import {cardEvents} from '../events';
import {cardPeriod} from '../period';
import type {CustomerCostCardData} from './customerCost';
import {CustomerCostItem} from './CustomerCostItem';

export type CustomerCostStart = {
  readonly initialCustomerSearchText: string;
  /**
   * Day strings, start first; a single entry stands for a one-day period.
   */
  readonly initialCustomerConsumeDate: readonly string[];
  readonly initialCustomerItemType: number;
};

type CustomerCostPickerProps = {
  drawerVisible: boolean;
  drawerData: CustomerCostStart;
  onCancel: () => void;
  /**
   * Gets the row together with the period and kind of the search, which replace equal fields of
   * the row.
   */
  onConfirm: (card: CustomerCostCardData) => void;
};

const {CUSTOMER, COMPANY, GROUP} = CUSTOMER_STATISTICS_DIMENSION_VAL;
/**
 * The order here is the order of the tags above the list.
 */
const kinds = [
  {label: '客户', value: CUSTOMER},
  {label: '公司', value: COMPANY},
  {label: '集团', value: GROUP},
];

/** The hour up to which figures are known, while they still grow. */
const updateHint = ([first]: readonly CustomerCostCardData[]) =>
  first?.cost_produce_time ? `更新至${writeDate(first.cost_produce_time, 'M月D日 HH:mm')}` : '';

/** Finds customers, companies or groups by name, with what they have spent in a period. */
export function CustomerCostPicker({
  drawerVisible,
  drawerData,
  onCancel,
  onConfirm,
}: CustomerCostPickerProps) {
  const looks = useTheme(pickerLooks);
  const [type, setType] = useState<number>(drawerData.initialCustomerItemType);
  // Kept as strings, so the start and end passed in `trigger` compare by value, which new `Date`
  // objects for the same days would not.
  const [dates, setDates] = useState(drawerData.initialCustomerConsumeDate);
  // Upper limit of the date picker; unlike the custom range of the cost drawer, a period here may
  // include today.
  const today = useToday();
  // Combined with `drawerVisible` below, so the date picker is not shown once the sheet itself is
  // hidden.
  const [isChoosingDates, chooseDates] = useState(false);
  // One date gives a period of one day, so ['2024-05-01'] runs from 2024-05-01 to 2024-05-01. With
  // no dates at all, both ends are empty strings.
  const [start = '', end = start] = dates;
  const period = cardPeriod(start, end);

  return (
    <>
      <PagedSearchSheet<CustomerCostCardData>
        visible={drawerVisible}
        title="关联客户"
        placeholder="搜索客户"
        initialSearchText={drawerData.initialCustomerSearchText}
        filters={
          <>
            <ChoiceTags options={kinds} value={type} onChange={setType} />
            <Pressable accessibilityRole="button" style={looks.period} onPress={() => chooseDates(true)}>
              <Text style={looks.label}>消耗时间</Text>
              <Text style={looks.dates}>{formatDailyReportCardDate([start, end])}</Text>
              <Icon name="down" size={12} color={looks.dates.color} />
            </Pressable>
          </>
        }
        trigger={[type, start, end]}
        fetchRows={async ({keyword, page, limit: page_size}) =>
          call(dailyGateway.searchCustomer, {...period, keyword, customer_item_type: type, page, page_size})
        }
        keyOf={row => row.customer_id ?? row.company_id ?? ''}
        renderHeader={rows => <Text style={looks.hint}>{updateHint(rows)}</Text>}
        renderRow={(row, keyword) => (
          <CustomerCostItem
            data={row}
            highlightCustomerName={keyword}
            customerItemType={type}
            onPress={() => onConfirm({...row, ...period, customer_item_type: type})}
          />
        )}
        onCancel={onCancel}
      />
      <DateRangePicker
        visible={drawerVisible && isChoosingDates}
        isRange
        value={dates.map(day => toDate(day))}
        maxDate={today}
        onClose={() => chooseDates(false)}
        onChange={(chosen: readonly Date[] = []) => {
          // Storing the new dates changes `period` and `trigger` in the next render, so later
          // requests and confirmed cards use the new days. A change without dates clears the
          // selection.
          setDates(chosen.map(day => writeDate(day)));
          cardEvents.collectRelateCustomerChooseDate();
        }}
      />
    </>
  );
}

/**
 * The `dates` colour is also read by the arrow icon, which keeps the icon and the text beside it
 * alike in every theme.
 */
const pickerLooks = (theme: Theme) =>
  StyleSheet.create({
    period: {flexDirection: 'row', alignItems: 'center', gap: 4, paddingVertical: 4},
    label: {marginRight: 4, color: theme.color_text_placeholder, ...fonts.h7},
    dates: {color: theme.color_text_title, ...fonts.h7},
    hint: {color: theme.color_text_placeholder, ...fonts.h7},
  });
