import {BottomSheet} from '@library/shared/ui';
import {useContext, useMemo, useState} from 'react';
import {useOpenCompany} from '../../../hooks/useOpenCompany';
import {ConsumeTypeEnum} from '../api';
import {byConsumption, type ConsumeRows, useConsumeRows} from '../rows';
import {DimensionAnalysisContext} from '../scope';
import {ConsumeTable} from '../table/ConsumeTable';
import {useColumns} from '../useColumns';
import {sheetLook} from './sheetLook';

type GroupCompanyDrawerProps = {
  visible: boolean;
  onClose: () => void;
  /** While it is empty, nothing is loaded. */
  groupName: string;
};

/** The companies of a group, which are still there when it is opened again. */
export function GroupCompanyDrawer({visible, onClose, groupName}: GroupCompanyDrawerProps) {
  const rows = useConsumeRows({type: ConsumeTypeEnum.COMPANY, group_name: groupName});
  // Another group, scope or time begins with the usual order again.
  const {sales_id, dept_id, currentTime} = useContext(DimensionAnalysisContext);
  const asked = [groupName, sales_id, dept_id, currentTime].join();
  const [sorted, setSorted] = useState(asked);
  if (sorted !== asked) {
    setSorted(asked);
    rows.sortBy(byConsumption);
  }
  return (
    <BottomSheet
      visible={visible}
      {...sheetLook}
      title={groupName}
      cancelText="关闭"
      height={window => window * 0.87}
      zIndex={5000}
      onClose={onClose}
    >
      <Companies rows={rows} onLeave={onClose} />
    </BottomSheet>
  );
}

/** Mounted at each opening, so that it has the columns that the user has chosen by now. */
function Companies({rows, onLeave}: {rows: ConsumeRows; onLeave: () => void}) {
  const open = useOpenCompany();
  const actions = useMemo(
    () => ({
      openCompany(id: number | string) {
        onLeave();
        open(id);
      },
    }),
    [open, onLeave],
  );
  const {showList} = useColumns(ConsumeTypeEnum.COMPANY, actions);
  return <ConsumeTable rows={rows} columns={showList} rowKey="id" rowHeight={80} />;
}
