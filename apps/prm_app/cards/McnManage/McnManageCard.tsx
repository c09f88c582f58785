/*
 * Shows the institutions of a department for a stored period, and opens a sheet with the creators
 * of the one that is pressed. Departments and dates are merged into one scope, which the requests
 * for institutions and creators share. Nothing is asked until the stored dates have been read.
 */
import {useStoredValues} from '@library/shared/data';
import {useState} from 'react';
import {useWindowDimensions} from 'react-native';
import {
  channelMetricsApi,
  formatDateRangeParams,
  getDefaultDateRangeValue,
  type PeriodScope,
} from '../../api';
import {HomeCardFrame} from '../../components/card/HomeCardFrame';
import {NameText} from '../../components/card/NameText';
import {formatDeptRequestParams} from '../../components/home/departments';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {DateRangeFilter} from '../../components/widgets/DateRangeFilter';
import {institutionColumns} from './columns';
import {McnCreators} from './McnCreators';
import {RankingTable} from '../../components/tables/RankingTable';
import {SHEET_PADDING, TableSheet} from '../../components/tables/TableSheet';
import {useTableRequest, useSortedSearch} from '../../components/tables/useTableRequest';

/**
 * Names the card in its frame, and tells the filter and the table where they stand.
 */
const place = {cardName: 'MCN经营情况', cardCode: 'mcn_manage'};

function Institutions({scope}: {scope: PeriodScope}) {
  const sortedSearch = useSortedSearch();
  // Kept apart from the search in the ranking, so that looking for a creator leaves the
  // institutions as they are.
  const creatorSearch = useSortedSearch();
  const {data, ...state} = useTableRequest(channelMetricsApi.getMcnManage, scope, sortedSearch);
  // The name is empty until the first press. A request without a name would bring the creators of
  // all institutions, so the sheet's content must not be rendered before it is opened.
  const [chosen, setChosen] = useState({name: '', isOpen: false});
  const open = (name: string) => setChosen({name, isOpen: true});
  const {width} = useWindowDimensions();
  // The columns are built twice: with names at their full width for the card, and fitted to the
  // screen less the padding on both sides for the whole table. Closing the sheet keeps the name,
  // so its title doesn't go blank on the way out.
  return (
    <>
      <RankingTable
        {...state}
        sortedSearch={sortedSearch}
        placeholder="请输入名称"
        rows={data?.managePerformanceVOList}
        columns={institutionColumns(open)}
        wholeColumns={institutionColumns(open, width - 2 * SHEET_PADDING)}
        place={place}
      />
      <TableSheet
        visible={chosen.isOpen}
        onClose={() => setChosen(({name}) => ({name, isOpen: false}))}
        title={<NameText isHeading name={chosen.name} title="名称" />}
      >
        <McnCreators mcnName={chosen.name} scope={scope} sortedSearch={creatorSearch} />
      </TableSheet>
    </>
  );
}

/** The MCN institutions of a department, each with its creators. */
export function McnManageCard({departmentList}: ChannelCardProps) {
  const {values, change} = useStoredValues('prm_app_mcn_manage', {
    dateRangeValue: getDefaultDateRangeValue(),
  });
  // Filter and table both wait for `values`, so the first request already has the stored dates and
  // not the default ones.
  return (
    <HomeCardFrame
      name={place.cardName}
      code={place.cardCode}
      extra={
        values && (
          <DateRangeFilter
            value={values.dateRangeValue}
            onChange={dateRangeValue => void change({dateRangeValue})}
            place={place}
          />
        )
      }
    >
      {values && (
        <Institutions
          scope={{
            ...formatDeptRequestParams(departmentList),
            ...formatDateRangeParams(values.dateRangeValue),
          }}
        />
      )}
    </HomeCardFrame>
  );
}
