import {isRecord} from '@library/core/isRecord';
import {isId, isListOf, isText, keptForms} from '@library/shared/forms';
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

/** The owner under which the groups of reports are kept: "report/60001". */
export const REPORT = 'report';

/** Groups that are being filled in, with the choice between an existing and a new one. */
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
