import type {CustomerFilterValue, SetCustomerFilter} from '../../../projects/model/customerFilter';
import type {ProjectIndexItem} from '../../../projects/model/indexes';
import {CustomerDataContainer, type CustomerDataContainerProps} from './CustomerDataContainer';
import {CustomerDataTable} from './table/CustomerDataTable';

export type CustomerDataProps = Omit<CustomerDataContainerProps, 'children'> & {
  filterValue: CustomerFilterValue;
  setFilterValue: SetCustomerFilter;
  indexList: readonly ProjectIndexItem[];
  /** A `TABS` key. */
  activeTab: string;
};

/** The customers of a project, one by one. */
export const CustomerData = ({indexList, depts, indexLoading, deptId}: CustomerDataProps) => (
  <CustomerDataContainer {...{depts, indexLoading, deptId}}>
    <CustomerDataTable selectIndexList={indexList} />
  </CustomerDataContainer>
);
