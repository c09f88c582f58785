import {fetchMaterialList, lacksRights, type LearningMaterial} from '../../api';
import {MENU_CONFIG} from '../../content/menus';

export type ResultGroup = {name: string; code: string; items: readonly LearningMaterial[]};

const SHOWN_OF_EACH = 6;

/** The first materials for a keyword, by menu. A menu that the user may not see gives none. */
export async function findGroups(keyword: string, signal: AbortSignal): Promise<readonly ResultGroup[]> {
  const groups: ResultGroup[] = [];
  for (const {title, menuCode} of [MENU_CONFIG.pkt, MENU_CONFIG.yxbd]) {
    const query = {keyword, menuCode, page: 1, size: SHOWN_OF_EACH};
    const items = await fetchMaterialList(query, signal).then(
      ({data}) => data,
      (error: unknown) => {
        if (lacksRights(error)) return [];
        throw error;
      },
    );
    if (items.length > 0) groups.push({name: title, code: menuCode, items});
  }
  return groups;
}
