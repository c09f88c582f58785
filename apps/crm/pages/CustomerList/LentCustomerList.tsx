import {CustomerList} from './CustomerList';

/** On the host's customer page, beside the lists of groups and companies. */
export const LentCustomerList = ({isActive}: {isActive?: boolean}) => (
  <CustomerList isComponent isActive={isActive} />
);
