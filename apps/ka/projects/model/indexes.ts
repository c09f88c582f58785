import type {IndexConfigItem, IndexSubConfig} from '../api';
import {CUSTOMER_STATISTICS_DIMENSION_VAL} from '../constants';

/** What a project says of one of its figures. */
export type ProjectIndex = {
  readonly indexId: number;
  readonly indexKey: string;
  readonly name: string;
  readonly questionMark?: string;
  /** It stands for this part alone. */
  readonly singleSubIndexType?: number;
  /** The parts that its card shows. */
  readonly cardSubIndexType?: readonly number[] | null;
};

/** One of a project's figures, with how it is written and whether a table can be sorted by it. */
export type ProjectIndexItem = ProjectIndex & {
  /** `indexId` as a text. */
  readonly rowKey: string;
  readonly formatType?: number | undefined;
  readonly listSupportSort?: boolean | undefined;
  readonly mainIndexConfig: IndexConfigItem;
  readonly cardSubIndexConfig?: readonly IndexSubConfig[];
};

type Configured = {readonly indexConfigList: readonly IndexConfigItem[]};
type OfCard = {readonly cardSubIndexType: number};
type Single = {readonly singleSubIndexType: number};

const partOf = (parts: readonly IndexSubConfig[] | null | undefined, type: number) =>
  parts?.find(({subIndexType}) => subIndexType === type);

/** What is known of an index, or of one of its parts. */
export function getIndexConfigBaseIndexKey(
  indexKey: string,
  options: Configured & (OfCard | Single),
): IndexSubConfig | undefined;
export function getIndexConfigBaseIndexKey(
  indexKey: string,
  options: Configured,
): IndexConfigItem | undefined;
export function getIndexConfigBaseIndexKey(
  indexKey: string,
  {indexConfigList, cardSubIndexType, singleSubIndexType}: Configured & Partial<OfCard & Single>,
): IndexConfigItem | IndexSubConfig | undefined {
  const config = indexConfigList.find(one => one.indexKey === indexKey);
  if (!config) return undefined;
  if (cardSubIndexType !== undefined) return partOf(config.cardSubIndexConfig, cardSubIndexType);
  if (singleSubIndexType !== undefined) return partOf(config.singleSubIndexConfig, singleSubIndexType);
  return config;
}

/** Without those, or their part, that the planning system doesn't know. */
export const joinIndexes = (
  indexes: readonly ProjectIndex[],
  indexConfigList: readonly IndexConfigItem[],
): readonly ProjectIndexItem[] =>
  indexes.flatMap((index): ProjectIndexItem[] => {
    const {indexKey, singleSubIndexType, cardSubIndexType} = index;
    const mainIndexConfig = getIndexConfigBaseIndexKey(indexKey, {indexConfigList});
    if (!mainIndexConfig) return [];
    const joined = {...index, rowKey: String(index.indexId), mainIndexConfig};
    if (singleSubIndexType) {
      const part = partOf(mainIndexConfig.singleSubIndexConfig, singleSubIndexType);
      if (!part) return [];
      return [{...joined, formatType: part.formatType, listSupportSort: part.listSupportSort}];
    }
    const parts = (cardSubIndexType ?? []).map(type => partOf(mainIndexConfig.cardSubIndexConfig, type));
    return [
      {
        ...joined,
        formatType: mainIndexConfig.formatType,
        cardSubIndexConfig: parts.filter(part => part !== undefined),
      },
    ];
  });

type Granularities = {
  /** By what the project itself counts its customers, and by what the user looks at them. */
  base?: number | undefined;
  shown?: number | undefined;
};

/** Those that say something about such customers. */
export function indexesFor(
  indexes: readonly ProjectIndexItem[],
  {base, shown}: Granularities,
): readonly ProjectIndexItem[] {
  const {ACCOUNT, CUSTOMER} = CUSTOMER_STATISTICS_DIMENSION_VAL;
  const fits = (list: readonly number[] | null | undefined, wanted: number | undefined) =>
    !list?.length || !wanted || list.includes(wanted);
  return indexes.filter(
    ({mainIndexConfig: {baseCustomerItemType, customerItemType}}) =>
      fits(baseCustomerItemType, base && (base === ACCOUNT ? ACCOUNT : CUSTOMER)) &&
      fits(customerItemType, shown),
  );
}
