import type {EnumLists} from '@library/shared/enums';
import {joinTables} from '../../backend';
import {opportunityEnums} from './opportunities';
import {projectEnums} from './projects';
import {strategyEnums} from './strategies';

const enums: EnumLists = joinTables(opportunityEnums, projectEnums, strategyEnums);

/** The choices for these names. An unknown name has none. */
export const enumsNamed = (names: readonly string[] = []): EnumLists =>
  Object.fromEntries(names.map(name => [name, (Object.hasOwn(enums, name) && enums[name]) || []]));
