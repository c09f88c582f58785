import type {IndexConfigItem, IndexSubConfig} from '../api';
import {CUSTOMER_STATISTICS_DIMENSION_VAL} from '../constants';

/** One of a project's figures, as the project describes it. */
export type ProjectIndex = {
  readonly indexId: number;
  readonly indexKey: string;
  readonly name: string;
  readonly questionMark?: string;
  /** Set if the figure shows only this part. */
  readonly singleSubIndexType?: number;
  /** The parts on the figure's card. */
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

/** The planning system's description of a figure, or of one of its parts. */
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

/** Adds the planning system's description to each figure. Figures and parts that it doesn't know are left out. */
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
  /** `base`: the granularity in which the project counts its customers; `shown`: that in which the user sees them. */
  base?: number | undefined;
  shown?: number | undefined;
};

/** The figures that fit these granularities. */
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
