import {useAppPages} from '@library/core/navigation';
import {type ReactNode, useEffect, useState} from 'react';
import {holdLane} from '../api/lane';
import {AppProviders} from './AppProviders';
import {PageContainer} from './PageContainer';

/** Pages that can be opened with the gateway's lane, as their parameter `ppeEnv`. */
const pagesWithLane: readonly string[] = ['DailyAnalysis', 'CompanyDetails', 'AuditData'];

export function KaApp({children}: {children: ReactNode}) {
  const first = useAppPages()[0];
  const [lane] = useState(() =>
    first && pagesWithLane.includes(first.routeName) ? first.params['ppeEnv'] : undefined,
  );
  // Held while drawing, as the pages' effects already ask the gateway.
  const [release] = useState(() => holdLane(lane));
  useEffect(() => release, [release]);
  return (
    <PageContainer>
      <AppProviders>{children}</AppProviders>
    </PageContainer>
  );
}
