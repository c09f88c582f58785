import type {Id} from '@library/core/id';
import {call} from '@library/shared/http';
import {localServices} from '@library/shared/localLife';

type EnumItem = {readonly code: Id; readonly desc: string};
const enums = localServices.operation<
  {enumType: string},
  {enumMap?: Readonly<Record<string, readonly EnumItem[]>>}
>('/general/enums', {method: 'GET'});

/** The values of a field, with their names. */
export async function fetchEnum(enumType: string): Promise<readonly EnumItem[]> {
  const {enumMap} = (await call(enums, {enumType}, {quiet: true})) ?? {};
  return enumMap?.[enumType] ?? [];
}
