import {COMMON_TOOL_NAME} from '@library/common/constants/homePage';
import {appLink} from '@library/common/links/appLink';
import type {CommonTool} from '@library/common/session';

/** The keys whose value is "true" once the user has seen the guide to his workbench. */
export const STORAGE_NAME_SPACE = 'NEW_COMMON_TOOLS_STORAGE_NAME_SPACE';
export const OLD_STORAGE_NAME_SPACE = 'COMMON_TOOLS_STORAGE_NAME_SPACE';
export const WORK_NAME = '工作台';

/** An empty place at the end of a short row. */
export const emptyIconItem: CommonTool = {id: 0, name: '', order: 0, show: false};

const allToolsPicture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 48 48"><rect width="48" height="48" rx="14" fill="#EEEBFF"/><g fill="#4C2FFB"><rect x="12" y="12" width="10" height="10" rx="3"/><rect x="26" y="12" width="10" height="10" rx="3"/><rect x="12" y="26" width="10" height="10" rx="3"/><circle cx="31" cy="31" r="5.5"/></g></svg>`;

export const allToolIconItem: CommonTool = {
  id: 100,
  order: 100,
  name: COMMON_TOOL_NAME,
  jumpSchema: appLink('AllToolsPage', {from: 'CommonToolsItem'}),
  show: true,
  iconUrl: `data:image/svg+xml,${encodeURIComponent(allToolsPicture)}`,
};

type Row = readonly CommonTool[];

const fill = (row: Row, length: number): Row =>
  row.concat(Array.from({length: Math.max(length - row.length, 0)}, () => emptyIconItem));

const split = (tools: Row, length: number): Row[] =>
  Array.from({length: Math.ceil(tools.length / length)}, (_, at) =>
    fill(tools.slice(at * length, (at + 1) * length), length),
  );

const MOST_ROWS = 3;

/** Spreads the tools over up to three rows of about the same length. Gives no rows if there are too many tools. */
export function getSingleConfigs(tools: Row, rowSize = 5, isBalanced = true): readonly Row[] {
  const rows = Math.ceil(tools.length / rowSize);
  if (rows === 0 || rows > MOST_ROWS) return [];
  if (rows === 1) return [fill(tools, rowSize - 1)];
  return split(tools, isBalanced ? Math.ceil(tools.length / rows) : rowSize);
}

export const getAllPageConfigs = (tools: Row): readonly Row[] => split(tools, 5);
