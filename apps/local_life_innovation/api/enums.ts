import type {Id} from '@library/core/id';
import {call, listOf} from '@library/shared/http';
import {localServices} from '@library/shared/localLife';
import {reportMissing} from './reportMissing';

export type EnumItem = {readonly code: Id; readonly desc: string};
export type EnumAnswer = {readonly enumMap?: Readonly<Record<string, readonly EnumItem[] | null>> | null};
const enums = localServices.operation<{enumType: string}, EnumAnswer>('/general/enums', {method: 'GET'});

/** The choices for a field. */
export async function fetchEnum(enumType: string): Promise<readonly EnumItem[]> {
  try {
    return listOf((await call(enums, {enumType}))?.enumMap?.[enumType]);
  } catch (error) {
    reportMissing(error);
    throw error;
  }
}
