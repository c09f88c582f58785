import {CustomerList} from './CustomerList';

/** The list for the host's customer page, where it stands beside the lists of groups and companies. */
export const LentCustomerList = ({isActive}: {isActive?: boolean}) => (
  <CustomerList isComponent isActive={isActive} />
);
