import type {Id} from '@library/core/id';
import type {EnumLists} from '@library/shared/enums';
import {call} from '@library/shared/http';
import {planningOperations} from '@library/shared/services/planning';
import type {RecordTypeItem} from '../enums/codes';
import type {TirrelGroup} from '../opportunity/model';
import {listCall} from './answers';
import {planning} from './backends';

export type DepartmentNode = {
  readonly departmentId: Id;
  readonly departmentName: string;
  readonly isVisible?: boolean;
  readonly childDepartments?: readonly DepartmentNode[] | null;
};

const get = {method: 'GET'} as const;
const {enums, openId} = planningOperations(planning);

export const commonApis = {
  getEnums: async (fields: {enumType: readonly string[]}): Promise<EnumLists> => {
    const lists = (await call(enums, fields))?.enumMap;
    // Without them all forms would look as if there was nothing to choose.
    if (!lists) throw new Error('No lists in the answer');
    return lists;
  },
  /** The record types in which the user may create opportunities. */
  getRecordType: listCall<object, RecordTypeItem>(
    planning.operation('/general/vandry/opportunity/recordTypeList', get),
  ),
  /** The messenger groups with this text in their names. */
  getTirrelGroupListByName: listCall<{name: string}, TirrelGroup>(
    planning.operation('/general/suggest/tirrelGroup', get),
  ),
  getOpenId: async (fields: {employeeId: Id}) => call(openId, fields),
  getDepartment: listCall<object, DepartmentNode>(planning.operation('/general/default/departmentTree', get)),
};
