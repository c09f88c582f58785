// Departments are named with all levels above them: "商业化-中国销售-行业一部".

const levels = (path: string) => path.split('-');

/** The last levels of the name. */
export const formatDeptName = (path = '', count = 1) =>
  count > 0 ? levels(path).slice(-count).join('-') : '';

/** The name without its first levels, or the whole name if nothing would be left. No card uses it at present. */
export function sliceDeptName(path = '', count = 1): string {
  if (!path) return '--';
  return levels(path).slice(count).join('-') || path;
}
