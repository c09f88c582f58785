import type {RelationCustomerInfo} from '../api/report';

/** The relation group into which a report brings its customer; empty if there is none. */
export type RelationGroupValue = {
  /** An existing group has an id, a new one only a name. */
  relation_group_info?: {relation_group_id?: number; relation_group_name?: string};
  comment?: string;
  attachments?: readonly {fileName: string; brume_id: string; uri?: string}[];
  relation_customer_infos?: readonly (Omit<RelationCustomerInfo, 'customer_type_name'> & {
    customer_type?: string;
  })[];
};

export const ECtrlTypeEnum = {join: 1, create: 2} as const;
export type CtrlType = (typeof ECtrlTypeEnum)[keyof typeof ECtrlTypeEnum];
