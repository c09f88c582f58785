import type {ReactNode} from 'react';

// A list page describes its filter bar with collections, and the bar's values have the same keys.

export type FilterOption = {value: string | number; label: string};

/** A list of options of which one is chosen. */
export type ChoiceCollection = {
  type?: undefined;
  title: string;
  initialValue?: unknown;
  options: readonly FilterOption[];
};

export type FormField = {
  key: string;
  label: ReactNode;
  initialValue?: unknown;
  props?: Readonly<Record<string, unknown>>;
  widget?: unknown;
};

/** A form of several filters behind one title. */
export type FormCollection = {
  type: 'filter';
  title: string;
  filterName?: string;
  options: readonly FormField[];
};

/** A panel that its page draws and keeps the values of. */
export type OwnCollection = {
  type: 'own';
  title: ReactNode;
  /** How many filters of the panel are set. */
  count: number;
  /** Shows `count` beside the title. */
  hasBadge?: boolean;
  render: (close: () => void) => ReactNode;
  /** Keeps the panel out of sight while something of its own lies over the page. */
  isHidden?: boolean;
};

export type FilterCollections = Readonly<Record<string, ChoiceCollection | FormCollection | OwnCollection>>;
export type FilterValues = Readonly<Record<string, unknown>>;

export const getFilterInitialValue = (collections: FilterCollections): FilterValues =>
  Object.fromEntries(
    Object.entries(collections).map(([key, collection]) => {
      if (collection.type === 'own') return [key, undefined];
      if (collection.type !== 'filter') return [key, collection.initialValue];
      const set = collection.options.filter(({initialValue}) => initialValue !== undefined);
      return [key, Object.fromEntries(set.map(field => [field.key, field.initialValue]))];
    }),
  );

const isEmpty = (value: unknown): boolean =>
  value === undefined ||
  value === null ||
  value === '' ||
  (typeof value === 'object' && !(value instanceof Date) && Object.keys(value).length === 0);

/** Leaves out empty values. 0 and false aren't empty. */
export const sanityCheckReducer = (values: FilterValues): FilterValues =>
  Object.fromEntries(Object.entries(values).filter(([, value]) => !isEmpty(value)));

/** How many filters are set. Each element of a list counts. */
export const countOf = (values: FilterValues): number =>
  Object.values(values).reduce<number>((count, value) => {
    if (Array.isArray(value)) return count + value.length;
    return isEmpty(value) ? count : count + 1;
  }, 0);
