import {LoadState} from '@library/shared/ui';
import {Placeholder, Table, type TableColumn, type TableProps} from 'vantel';

export type CostTableProps<Row> = {
  columns: readonly TableColumn<Row>[];
  rows: readonly Row[] | null | undefined;
  loading: boolean;
  hasFailed: boolean;
  reload: () => void;
  /** How many leading columns stay in sight: the names, unless told. */
  fixedColNums?: number;
  onChange?: TableProps<Row>['onChange'];
  ref?: TableProps<Row>['ref'];
};

/** Rows whose names stay while their figures scroll sideways. While others are loading there are none. */
export const CostTable = <Row,>({
  columns,
  rows,
  loading,
  hasFailed,
  reload,
  fixedColNums = 1,
  onChange,
  ref,
}: CostTableProps<Row>) => (
  <LoadState isSmall hasFailed={hasFailed} failedText="加载失败," retryText="点击重新加载" onRetry={reload}>
    <Table
      ref={ref}
      sticky
      fixedColNums={fixedColNums}
      columns={columns}
      data={loading ? [] : (rows ?? [])}
      loading={loading}
      onChange={onChange}
      renderPlaceholder={() => <Placeholder type="empty" title="暂无数据" />}
    />
  </LoadState>
);
