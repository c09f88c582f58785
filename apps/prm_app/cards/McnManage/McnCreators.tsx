/*
 * Lists the creators of one institution in a table that can be searched and sorted. The caller
 * owns the search state, which goes to both the request and the table, so that the rows and the
 * controls follow the same search.
 */
import {useWindowDimensions} from 'react-native';
import {channelMetricsApi, type McnCreator, type PeriodScope} from '../../api';
import {NameText} from '../../components/card/NameText';
import {nameCell} from '../../components/tables/columns';
import {SearchedTable} from '../../components/tables/SearchedTable';
import {type SortedSearchState, useTableRequest} from '../../components/tables/useTableRequest';
import {fansColumn} from './columns';

export type McnCreatorsProps = {mcnName: string; scope: PeriodScope; sortedSearch: SortedSearchState};

/** The creators who work with an institution. */
export function McnCreators({mcnName, scope, sortedSearch}: McnCreatorsProps) {
  // The name column takes what 130 leaves: on a screen 390 wide it gets 260, and the fans column
  // with its 96 still fits beside it.
  const {width} = useWindowDimensions();
  const {data, ...state} = useTableRequest(
    channelMetricsApi.getMcnManageDetail,
    {...scope, mcnName},
    sortedSearch,
  );
  return (
    <SearchedTable<McnCreator>
      {...state}
      isWhole
      placeholder="请输入名称"
      sortedSearch={sortedSearch}
      rows={data?.manageDetailVOList}
      columns={[
        {
          key: 'corribAuthorName',
          title: '达人名称',
          width: width - 130,
          style: nameCell,
          render: (name: string) => <NameText name={name} title="达人名称" />,
        },
        fansColumn,
      ]}
    />
  );
}
