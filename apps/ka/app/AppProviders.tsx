import type {ReactNode} from 'react';
import {DailyReportContextWrapper} from '../daily/list/DailyReportContext';
import {CommonContextWrapper} from './CommonContext';
import {PlanningContextWrapper} from './PlanningContext';
import {SearchContextWrapper} from './SearchContext';

/** The data that all pages share. They load when the app is opened, and no page waits for them. */
export const AppProviders = ({children}: {children: ReactNode}) => (
  <CommonContextWrapper>
    <PlanningContextWrapper>
      <SearchContextWrapper>
        <DailyReportContextWrapper>{children}</DailyReportContextWrapper>
      </SearchContextWrapper>
    </PlanningContextWrapper>
  </CommonContextWrapper>
);
