import {LoadState} from '@library/shared/ui';
import type {ReactNode} from 'react';
import {DefaultLoading} from '../../../components/DefaultLoading';
import type {DeptState} from '../../../hooks/kaHooks';

export type CustomerDataContainerProps = {
  depts: Pick<DeptState, 'deptLoading' | 'hasFailed' | 'reload'>;
  indexLoading: boolean;
  deptId: number | undefined;
  children: ReactNode;
};

/** Shows figures once a department is known, as they are always a department's. */
export function CustomerDataContainer({
  depts: {deptLoading, hasFailed, reload},
  indexLoading,
  deptId,
  children,
}: CustomerDataContainerProps) {
  if (deptLoading || indexLoading) return <DefaultLoading />;
  return (
    <LoadState
      hasFailed={deptId === undefined && hasFailed === true}
      isEmpty={deptId === undefined}
      onRetry={reload}
    >
      {children}
    </LoadState>
  );
}
