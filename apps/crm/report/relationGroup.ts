import type {RelationCustomerInfo} from '../api/report';

/** A report can bring its customer into a group with others. An empty record: it doesn't. */
export type RelationGroupValue = {
  /** With an id the group exists already. */
  relation_group_info?: {relation_group_id?: number; relation_group_name?: string};
  comment?: string;
  attachments?: readonly {fileName: string; brume_id: string; uri?: string}[];
  relation_customer_infos?: readonly (Omit<RelationCustomerInfo, 'customer_type_name'> & {
    customer_type?: string;
  })[];
};
