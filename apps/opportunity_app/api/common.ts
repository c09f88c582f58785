import type {EnumLists} from '@library/shared/enums';
import {call, type CallOptions} from '@library/shared/http';
import type {RecordTypeItem} from '../enums/codes';
import type {Id, TirrelGroup} from '../opportunity/model';
import {listCall} from './answers';
import {planning} from './backends';

export type DepartmentNode = {
  readonly departmentId: Id;
  readonly departmentName: string;
  readonly isVisible?: boolean;
  readonly childDepartments?: readonly DepartmentNode[] | null;
};

const get = {method: 'GET'} as const;
const enums = planning.operation<{enumType: readonly string[]}, {enumMap?: EnumLists}>('/general/enums/v2');
const openId = planning.operation<{employeeId: Id}, string>('/general/getOpenId', get);

export const commonApis = {
  getEnums: async (fields: {enumType: readonly string[]}, options?: CallOptions): Promise<EnumLists> =>
    (await call(enums, fields, options))?.enumMap ?? {},
  /** Those in which the user may make opportunities. */
  getRecordType: listCall<object, RecordTypeItem>(
    planning.operation('/general/vandry/opportunity/recordTypeList', get),
  ),
  /** Messenger groups whose names hold a text. */
  getTirrelGroupListByName: listCall<{name: string}, TirrelGroup>(
    planning.operation('/general/suggest/tirrelGroup', get),
  ),
  /** By what the messenger knows an employee. */
  getOpenId: async (fields: {employeeId: Id}, options?: CallOptions) => call(openId, fields, options),
  getDepartment: listCall<object, DepartmentNode>(planning.operation('/general/default/departmentTree', get)),
};
