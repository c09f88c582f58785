import {joinTables} from '../../backend';
import {opportunityEnums} from './opportunities';
import {projectEnums} from './projects';
import {strategyEnums} from './strategies';

/** One choice of an enumeration, as the planning system sends it. */
export type EnumItem = {
  code: string | number;
  desc: string;
  children?: readonly EnumItem[];
  /** `false`: shown, but it can't be chosen. */
  optional?: boolean;
  extMap?: Readonly<Record<string, readonly unknown[]>>;
};

/** The choices of enumerations, by their names. */
export type Enums = Readonly<Record<string, readonly EnumItem[]>>;

const enums: Enums = joinTables(opportunityEnums, projectEnums, strategyEnums);

/** The choices for these names. An unknown name has none. */
export const enumsNamed = (names: readonly string[] = []): Enums =>
  Object.fromEntries(names.map(name => [name, (Object.hasOwn(enums, name) && enums[name]) || []]));
