import {joinTables} from '../../backend';
import {opportunityEnums} from './opportunities';
import {projectEnums} from './projects';
import {strategyEnums} from './strategies';

/** One choice of a list that the planning system keeps, as it sends it. */
export type EnumItem = {
  code: string | number;
  desc: string;
  children?: readonly EnumItem[];
  /** `false`: shown, and not to be chosen. */
  optional?: boolean;
  extMap?: Readonly<Record<string, readonly unknown[]>>;
};

/** By the name that the apps ask with. */
export type Enums = Readonly<Record<string, readonly EnumItem[]>>;

const enums: Enums = joinTables(opportunityEnums, projectEnums, strategyEnums);

/** Names that nobody knows have no choices. */
export const enumsNamed = (names: readonly string[] = []): Enums =>
  Object.fromEntries(names.map(name => [name, (Object.hasOwn(enums, name) && enums[name]) || []]));
