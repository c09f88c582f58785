import {listOf} from '@library/shared/http';
import {materials} from '../../../api/backends';
import type {TextPiece} from '@library/shared/ui';

export type MaterialItem = {
  id: string;
  title: string;
  highLightTitle?: readonly TextPiece[] | null;
  /** 0 other, 1 picture, 2 video, 3 live. */
  contextType: number;
  businessExtraJsonObject?: {businessCoverUrl?: string; businessLiveStatus?: number} | null;
  isTop?: boolean;
  viewNum?: number;
  shareNum?: number;
  playInfos?: readonly {duration?: string}[] | null;
  operationTags?: readonly string[] | null;
};

type MaterialQuery = {menuCode: string; keyword: string; page: number; size: number};
type MaterialAnswer = {data?: readonly MaterialItem[] | null; total?: number};

/** A column's materials about the keyword, the best first. */
export async function fetchMaterialList(query: MaterialQuery) {
  const {data, total = 0}: MaterialAnswer = await materials.post('/container/backend/app/material/v2/list', {
    ...query,
    orderClause: '_score',
    canShares: [],
    contextTypes: [],
    firstCategoryIds: [],
    secondaryCategoryIds: [],
  });
  return {data: data ?? [], total};
}

/** A column's categories, or none. */
export async function fetchCategoryTree(menuCode = 'menu.discover1.yxbd'): Promise<readonly unknown[]> {
  const answer = await materials
    .get<{data?: unknown}>('/container/backend/category/tree', {params: {menuCode}})
    .catch(() => undefined);
  return listOf(answer?.data);
}
