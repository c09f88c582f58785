import type {ReactNode} from 'react';
import {DailyReportContextWrapper} from '../daily/list/DailyReportContext';
import {CommonContextWrapper} from './CommonContext';
import {PlanningContextWrapper} from './PlanningContext';
import {SearchContextWrapper} from './SearchContext';

/** What all pages share, loaded when the app is opened. No page need wait for it. */
export const AppProviders = ({children}: {children: ReactNode}) => (
  <CommonContextWrapper>
    <PlanningContextWrapper>
      <SearchContextWrapper>
        <DailyReportContextWrapper>{children}</DailyReportContextWrapper>
      </SearchContextWrapper>
    </PlanningContextWrapper>
  </CommonContextWrapper>
);
