import {fetchCaller, listOf} from '@library/common/http';
import {KESTRY_CHANNEL_OPTIONS_MAP} from '@library/common/http/paths';
import {CHANNEL_DATA_BOARD_LIST} from '../../api/paths';

export enum GroupIdEnum {
  DATA_BOARD = 1,
  APPLY = 2,
  APPROVE = 3,
}

export type WorkbenchEntry = {
  label: string;
  link: string;
  /** Whether the entry opens as a web page; others aren't shown. */
  h5?: boolean;
  dataBoard?: boolean;
};

export type WorkbenchGroup = {
  title: string;
  description?: string;
  /** The name by which `lookOf` finds the group's pictures and colour: "databoard", "apply", "approve". */
  iconName: string;
  groupId: GroupIdEnum;
  children: readonly WorkbenchEntry[];
};

export type ChannelOptionsConfig = {
  applyGroupMap?: WorkbenchGroup;
  approveGroupMap?: WorkbenchGroup;
  /** The address of each channel role's data board. */
  dataBoardMap?: Readonly<Record<string, string>>;
};

export const fetchChannelOptions = async (): Promise<ChannelOptionsConfig> =>
  (await fetchCaller.get(KESTRY_CHANNEL_OPTIONS_MAP)) ?? {};

export const fetchDataBoards = async (): Promise<readonly {title: string; url: string}[]> =>
  listOf(await fetchCaller.get(CHANNEL_DATA_BOARD_LIST));

const pagesOf = (group: WorkbenchGroup | undefined): WorkbenchGroup[] =>
  group ? [{...group, children: group.children?.filter(({h5}) => h5 === true) ?? []}] : [];

/** The groups that have entries, and whether all of them could be loaded. Rejects only if none could. */
export async function fetchGroups(): Promise<{groups: readonly WorkbenchGroup[]; isWhole: boolean}> {
  const failures: unknown[] = [];
  const noteFailure = (error: unknown) => void failures.push(error);

  const options = await fetchChannelOptions().catch(noteFailure);
  const boards = await fetchDataBoards().catch(noteFailure);
  const dataBoards: WorkbenchGroup = {
    title: '数据看板',
    iconName: 'databoard',
    groupId: GroupIdEnum.DATA_BOARD,
    children: (boards ?? []).map(({title, url}) => ({label: title, link: url, dataBoard: true})),
  };
  const groups = [dataBoards, ...pagesOf(options?.applyGroupMap), ...pagesOf(options?.approveGroupMap)];
  const filled = groups.filter(({children}) => children.length > 0);
  if (filled.length === 0 && failures.length > 0) throw failures[0];
  return {groups: filled, isWhole: failures.length === 0};
}
