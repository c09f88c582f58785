import type {IndexConfigItem, IndexSubConfig} from '../../api/general';

/** One of a project's figures, with how it is written and whether a table can be sorted by it. */
export type ProjectIndexItem = {
  readonly indexId: number;
  /** `indexId` as a text. */
  readonly rowKey: string;
  readonly indexKey: string;
  readonly name: string;
  readonly questionMark?: string;
  readonly formatType?: number | undefined;
  readonly listSupportSort?: boolean | undefined;
  /** It stands for this part alone. */
  readonly singleSubIndexType?: number;
  readonly mainIndexConfig: IndexConfigItem;
  /** The parts that its card shows. */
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
