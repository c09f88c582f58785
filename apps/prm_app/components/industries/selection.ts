import {isRecord} from '@library/core/isRecord';

export type IndustryEntry = {value: number; label: string; level: number};

export type IndustryOption = IndustryEntry & {
  /** Of an industry of the second level: the one that it belongs to. */
  parentValue?: number;
  parentLabel?: string;
  parentLevel?: number;
  /** None before they are loaded. */
  children: readonly IndustryOption[];
};

/** An industry of the first level, maybe with one of those below it. */
export type IndustryPath = readonly [first: IndustryEntry, second?: IndustryEntry];
/** None means all industries. */
export type IndustrySelection = readonly IndustryPath[];

export const ALL_INDUSTRY = {value: -1, label: '全部行业', level: 1, children: []} satisfies IndustryOption;

export const entryOf = ({value, label, level}: IndustryEntry): IndustryEntry => ({value, label, level});

export const pathOf = (option: IndustryOption): IndustryPath => {
  const {parentValue, parentLabel = '', parentLevel = 1} = option;
  if (parentValue === undefined) return [entryOf(option)];
  return [{value: parentValue, label: parentLabel, level: parentLevel}, entryOf(option)];
};

/** "美妆-护肤"; nothing for all industries. */
export const labelOfPath = (path: IndustryPath | undefined): string =>
  !path || path[0].value === ALL_INDUSTRY.value ? '' : path.map(entry => entry?.label).join('-');

/** As the fields of a request that takes one industry. */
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

/** What an older version has stored may be anything. */
export function readSelection(text: string | null | undefined): IndustrySelection {
  try {
    const stored: unknown = JSON.parse(text ?? '[]');
    return Array.isArray(stored) ? stored.filter(isPath) : [];
  } catch {
    return [];
  }
}
