import {isRecord} from '@library/core/isRecord';
import {isId, isListOf, isText, keptForms} from '@library/shared/forms';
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

export const ECtrlTypeEnum = {join: 1, create: 2} as const;
export type CtrlType = (typeof ECtrlTypeEnum)[keyof typeof ECtrlTypeEnum];

/** The report that is being written. Its group is kept as "report/60001". */
export const REPORT = 'report';

/** A group on its way into the report, and whether it is an old one or new. */
export const groupForms = keptForms<RelationGroupValue & {ctrlType: CtrlType}>({
  key: 'CRM_REPORT_GROUPS',
  fits: {
    ctrlType: isId,
    relation_group_info: isRecord,
    comment: isText,
    attachments: isListOf(isRecord),
    relation_customer_infos: isListOf(isRecord),
  },
  together: [['ctrlType', 'relation_group_info']],
});
