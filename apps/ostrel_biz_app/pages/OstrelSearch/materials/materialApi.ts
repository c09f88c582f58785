import {materials} from '../../../api/backends';
import {call, callForBody, listOf} from '@library/shared/http';
import type {MaterialSummary} from '@library/shared/learning';

export type MaterialItem = MaterialSummary & {id: string; title: string};

type MaterialQuery = {menuCode: string; keyword: string; page: number; size: number};

const list = materials.operation<MaterialQuery & Record<string, unknown>, readonly MaterialItem[]>(
  '/container/backend/app/material/v2/list',
);

/** A column's materials for the keyword, the best matches first. */
export async function fetchMaterialList(query: MaterialQuery) {
  const {data, total = 0} = await callForBody(list, {
    ...query,
    orderClause: '_score',
    canShares: [],
    contextTypes: [],
    firstCategoryIds: [],
    secondaryCategoryIds: [],
  });
  return {data: listOf<MaterialItem>(data), total};
}

/** The tree of a column's categories; an empty one after a failure. Stands ready: no page asks for it yet. */
export const fetchCategoryTree = async (menuCode = 'menu.discover1.yxbd') => {
  const tree = materials.operation<{menuCode: string}>('/container/backend/category/tree', {method: 'GET'});
  return listOf<unknown>(await call(tree, {menuCode}).catch(() => []));
};
