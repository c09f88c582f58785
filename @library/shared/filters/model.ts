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

export type FormField<Key extends string> = {
  key: Key;
  label: ReactNode;
  initialValue?: unknown;
  props?: Readonly<Record<string, unknown>>;
  widget?: unknown;
};

/**
 * A form of several filters behind one title. `Key` is what they may be called: the fields of the list's query, and the
 * names that the list translates into such fields. The back end ignores any other.
 */
export type FormCollection<Key extends string> = {
  type: 'filter';
  title: string;
  filterName?: string;
  options: readonly FormField<Key>[];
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

/** Without a `Key` there can be no forms among them. */
export type FilterCollections<Key extends string = never> = Readonly<
  Record<string, ChoiceCollection | FormCollection<Key> | OwnCollection>
>;
export type FilterValues = Readonly<Record<string, unknown>>;

export const getFilterInitialValue = (collections: FilterCollections<string>): FilterValues =>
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
