import type {FetchPageRequest} from 'vantel/inner';
import type {FoundPage, FoundRequest} from './types';

/** For both steps. */
export const pagination = {limit: 30};

const nothing: FoundPage = {items: [], total: 0};

/** A page of results for the kit's list. A keyword of blanks has none, and no request is sent. */
export async function fetchFound(
  fetch: (request: FoundRequest) => Promise<FoundPage>,
  keyword: string,
  {page, limit}: FetchPageRequest,
) {
  const searchValue = keyword.trim();
  const found = searchValue ? await fetch({searchValue, pageNumber: page, pageSize: limit}) : nothing;
  const {items, total = 0} = found ?? nothing;
  return {data: items ?? [], hasMore: page * limit < total, total, found: found ?? nothing};
}
