export const businessLineTags = {
  BIZ_LOCAL: 'BIZ_LOCAL',
  BIZ_MASS: 'BIZ_MASS',
  BIZ_ECOLOGY: 'BIZ_ECOLOGY',
  CSM_OR_SELF_VIRTUAL_DEPT: 'CSM_OR_SELF_VIRTUAL_DEPT',
} as const;
/** No card asks for these departments yet. */
export const CN_SALES_DEPT_ID = 120293;
export const ECOLOGY_DEPT_ID = 230672;

type Tags = readonly string[] | undefined;
const has = (tag: string) => (tags: Tags) => tags?.includes(tag) ?? false;

/** No card asks for this line yet. */
export const isBizLocal = has(businessLineTags.BIZ_LOCAL);
export const isBizMass = has(businessLineTags.BIZ_MASS);
export const isEcology = has(businessLineTags.BIZ_ECOLOGY);
export const isCSMOrSelfVirtualDept = has(businessLineTags.CSM_OR_SELF_VIRTUAL_DEPT);
export const isBizMassLeader = (tags: Tags, level = 0) => isBizMass(tags) && level > 0 && level < 4;

/** Settings that differ between business lines. */
export type BizLineConfigTable<Config> = {
  default: Config;
  bizLines: readonly {bizLine: string | readonly string[]; config: Config}[];
};

/** The settings of the first entry that names one of the scope's business lines. */
export function configFor<Config>(lines: readonly string[], table: BizLineConfigTable<Config>): Config {
  const entry = table.bizLines.find(({bizLine}) => [bizLine].flat().some(tag => lines.includes(tag)));
  return entry ? entry.config : table.default;
}
