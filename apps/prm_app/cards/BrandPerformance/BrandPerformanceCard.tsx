/*
 * Draws the daily trend of brand costs and opens a sheet with the details. The stored period and
 * the department make one query, which the trend and the sheet share, so both speak of the same
 * period. Until the stored value is read there is no query, and neither the filter nor the content
 * is rendered.
 */
import {useStoredValues} from '@library/shared/data';
import {PillButton} from '@library/shared/ui';
import {useState} from 'react';
import {type BrandPeriod, brandPeriods, type BrandQuery, channelMetricsApi, optionOr} from '../../api';
import {costsOf} from '../../components/benchmark/benchmark';
import {CardState} from '../../components/card/CardState';
import {FilterPicker} from '../../components/card/CostFilters';
import {HomeCardFrame} from '../../components/card/HomeCardFrame';
import {useCardRequest} from '../../components/card/useCardRequest';
import {colorAt} from '../../components/charts/colors';
import {DayChart} from '../../components/charts/DayChart';
import {formatDeptRequestParams} from '../../components/home/departments';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {BrandPerformanceSheet} from './BrandPerformanceSheet';
import {settings} from '../../settings';

/**
 * Names the card for the frame, the filter and the sheet alike.
 */
const place = {cardName: '品牌业绩', cardCode: settings.channelCards.brandPerformance};

function BrandPerformanceTrend({query}: {query: BrandQuery}) {
  const {data, ...state} = useCardRequest(channelMetricsApi.getBrandPerformance, query);
  // Made even before the answer is there, hence the optional access; the chart doesn't get it
  // until data exists.
  const values = new Map(costsOf(data?.performanceList));
  return (
    <CardState {...state}>
      <DayChart series={data && [{key: 'cost', name: '品牌消耗', color: colorAt(0), values}]} />
    </CardState>
  );
}

/** The trend of the costs of brand advertising, and the agents and customers behind them. */
export function BrandPerformanceCard({departmentList}: ChannelCardProps) {
  const {values, change} = useStoredValues('prm_app_brand_performance', {dateDimension: 'THIS_MONTH'});
  // Not stored: the sheet is closed whenever the card is mounted anew.
  const [isOpen, setOpen] = useState(false);
  // A stored period that brandPeriods doesn't list falls back to THIS_MONTH, so the request and
  // the picker get a known option.
  const query = values && {
    ...formatDeptRequestParams(departmentList),
    dateDimension: optionOr<BrandPeriod>(brandPeriods, values.dateDimension, 'THIS_MONTH'),
  };
  // The sheet stays mounted while closed and is merely told that it isn't visible. Its tab, search
  // and sort therefore survive closing and reopening. It takes the same query object as the trend,
  // so a new period reaches both at once.
  return (
    <HomeCardFrame
      name={place.cardName}
      code={place.cardCode}
      extra={
        query && (
          <>
            <FilterPicker<BrandPeriod>
              options={brandPeriods}
              value={query.dateDimension}
              onChange={dateDimension => void change({dateDimension})}
              name="时间筛选"
              filter="date"
              place={place}
            />
            <PillButton text="详情" icon="right" onPress={() => setOpen(true)} />
          </>
        )
      }
    >
      {query && (
        <>
          <BrandPerformanceTrend query={query} />
          <BrandPerformanceSheet
            query={query}
            visible={isOpen}
            onClose={() => setOpen(false)}
            place={place}
          />
        </>
      )}
    </HomeCardFrame>
  );
}
