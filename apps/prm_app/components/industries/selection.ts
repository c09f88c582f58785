import {isRecord} from '@library/core/isRecord';

export type IndustryEntry = {value: number; label: string; level: number};

export type IndustryOption = IndustryEntry & {
  /** The industry above, for one of the second level. */
  parentValue?: number;
  parentLabel?: string;
  parentLevel?: number;
  /** Empty until the second level is loaded. */
  children: readonly IndustryOption[];
};

/** An industry of the first level, or one of the second level with the one above. */
export type IndustryPath = readonly [first: IndustryEntry, second?: IndustryEntry];
/** An empty selection means all industries. */
export type IndustrySelection = readonly IndustryPath[];

export const ALL_INDUSTRY = {value: -1, label: '全部行业', level: 1, children: []} satisfies IndustryOption;

export const entryOf = ({value, label, level}: IndustryEntry): IndustryEntry => ({value, label, level});

export const pathOf = (option: IndustryOption): IndustryPath => {
  const {parentValue, parentLabel = '', parentLevel = 1} = option;
  if (parentValue === undefined) return [entryOf(option)];
  return [{value: parentValue, label: parentLabel, level: parentLevel}, entryOf(option)];
};

/** "美妆-护肤"; empty for all industries. */
export const labelOfPath = (path: IndustryPath | undefined): string =>
  !path || path[0].value === ALL_INDUSTRY.value ? '' : path.map(entry => entry?.label).join('-');

/** The selection as fields of a request that takes one industry. */
export function formatIndustryParams([path]: IndustrySelection): {
  firstIndustryId?: number;
  secondIndustryId?: number;
} {
  if (!path || path[0].value === ALL_INDUSTRY.value) return {};
  const [first, second] = path;
  return {firstIndustryId: first.value, ...(second && {secondIndustryId: second.value})};
}

const isEntry = (entry: unknown): entry is IndustryEntry =>
  isRecord(entry) && typeof entry['value'] === 'number' && typeof entry['label'] === 'string';

const isPath = (path: unknown): path is IndustryPath =>
  Array.isArray(path) && (path.length === 1 || path.length === 2) && path.every(isEntry);

/** The stored text may come from an older version. */
export function readSelection(text: string | null | undefined): IndustrySelection {
  try {
    const stored: unknown = JSON.parse(text ?? '[]');
    return Array.isArray(stored) ? stored.filter(isPath) : [];
  } catch {
    return [];
  }
}
