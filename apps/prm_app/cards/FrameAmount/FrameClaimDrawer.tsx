import {useState} from 'react';
import {channelMetricsApi, type FrameClaimQuery} from '../../api';
import {FullScreenView} from '../../components/card/FullScreenView';
import {NameText} from '../../components/card/NameText';
import {useCardRequest} from '../../components/card/useCardRequest';
import {SearchedTable} from '../../components/tables/SearchedTable';
import {TableSheet} from '../../components/tables/TableSheet';
import {
  type SortedSearchState,
  useSettledName,
  useSortedSearch,
} from '../../components/tables/useTableRequest';
import {claimColumns} from './columns';

export type FrameClaimDrawerProps = {
  /** `undefined` until a frame is opened. */
  query: FrameClaimQuery | undefined;
  visible: boolean;
  onVisibleChange: (visible: boolean) => void;
};

type FrameClaimsProps = {
  query: FrameClaimQuery;
  sortedSearch: SortedSearchState;
  isFullScreen: boolean;
  onExitFullScreen: () => void;
};

function FrameClaims({query, sortedSearch, isFullScreen, onExitFullScreen}: FrameClaimsProps) {
  const {data, ...state} = useCardRequest(channelMetricsApi.getFrameAmountClaim, query);
  const table = (
    <SearchedTable
      {...state}
      isWhole
      sortedSearch={sortedSearch}
      placeholder={isFullScreen ? undefined : '请输入名称'}
      rows={data?.claimVOList}
      columns={claimColumns(query.category)}
    />
  );
  return isFullScreen ? (
    <FullScreenView name={query.policyName} onExitFullScreen={onExitFullScreen}>
      {table}
    </FullScreenView>
  ) : (
    table
  );
}

/** The claims to a frame. The search text stays for the next frame. */
export function FrameClaimDrawer({query, visible, onVisibleChange}: FrameClaimDrawerProps) {
  const [isFullScreen, setFullScreen] = useState(false);
  const sortedSearch = useSortedSearch();
  const name = useSettledName(sortedSearch);
  return (
    <TableSheet
      visible={visible}
      title={query && <NameText isHeading name={query.policyName} title="名称" />}
      confirmText="全屏"
      onConfirm={() => setFullScreen(true)}
      onClose={() => onVisibleChange(false)}
    >
      {query && (
        <FrameClaims
          query={{...query, ...name}}
          sortedSearch={sortedSearch}
          isFullScreen={isFullScreen}
          onExitFullScreen={() => setFullScreen(false)}
        />
      )}
    </TableSheet>
  );
}
