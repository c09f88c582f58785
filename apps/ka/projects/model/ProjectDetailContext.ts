import {createContext, useContext} from 'react';
import type {ProjectDetailInfo, ProjectIssue} from '../record';
import type {ProjectCustomerFilter} from './customerFilter';

/** The pages of a project's tab bar. */
export const TABS = {
  CUSTOMER_DATA: 'customerData',
  ATTACHMENT: 'attachment',
  INDEX_CARD: 'indexCard',
} as const;

/** What all sections of a project's page share. */
export type ProjectDetailContextValue = {
  readonly detailInfo: ProjectDetailInfo;
  /** Stays the same object as long as it asks for the same. */
  readonly searchFilter: ProjectCustomerFilter;
  readonly issueList: readonly ProjectIssue[];
  readonly enrollIssue?: ProjectIssue | undefined;
  readonly doingShareIssue: readonly ProjectIssue[];
  readonly doingFormIssue: readonly ProjectIssue[];
};

export const ProjectDetailContext = createContext<ProjectDetailContextValue>({
  // Never used: sections stand only on a project's page, which provides both.
  detailInfo: {} as ProjectDetailInfo,
  searchFilter: {} as ProjectCustomerFilter,
  issueList: [],
  doingShareIssue: [],
  doingFormIssue: [],
});
export const useProjectDetail = () => useContext(ProjectDetailContext);
