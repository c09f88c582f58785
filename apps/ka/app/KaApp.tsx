import {useAppPages} from '@library/core/navigation';
import {type ReactNode, useEffect, useState} from 'react';
import {holdLane} from '../api/lane';
import {AppProviders} from './AppProviders';
import {PageContainer} from './PageContainer';

/** Opened with one of these, the app may be told which version before its release it talks to. */
const pagesWithLane: readonly string[] = ['DailyAnalysis', 'CompanyDetails', 'AuditData'];

export function KaApp({children}: {children: ReactNode}) {
  const first = useAppPages()[0];
  const [lane] = useState(() =>
    first && pagesWithLane.includes(first.routeName) ? first.params['ppeEnv'] : undefined,
  );
  // Before the effects of the pages, which ask the gateway.
  const [release] = useState(() => holdLane(lane));
  useEffect(() => release, [release]);
  return (
    <PageContainer>
      <AppProviders>{children}</AppProviders>
    </PageContainer>
  );
}
