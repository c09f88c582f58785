import {ConsumeTypeEnum} from './api';
import {ConsumeList} from './ConsumeList';
import {ConsumeSearchList} from './ConsumeSearchList';
import type {SharedStore} from './model';

type CustomerPageProps = LentProps['CustomerListPage'];

const shared = ({customerType, isActive, store, updateStore}: CustomerPageProps) => ({
  type: customerType === 'company' ? ConsumeTypeEnum.COMPANY : ConsumeTypeEnum.GROUP,
  isActive,
  store: store as SharedStore['store'],
  updateStore,
});

/** On the host's customer page: the same list for companies and for groups. */
export const CustomerConsumeList = (props: CustomerPageProps) => <ConsumeList {...shared(props)} />;

/** On the host's customer search. */
export const CustomerConsumeSearch = (props: CustomerPageProps) => (
  <ConsumeSearchList {...shared(props)} keyword={props.searchText ?? ''} />
);
