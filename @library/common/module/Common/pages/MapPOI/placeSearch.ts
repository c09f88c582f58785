import {fetchCaller, listOf} from '@library/common/http';
import {GET_POI_LIST} from '@library/common/http/paths';
import {GeoManager, type Place} from '@library/common/location';

export type UserPosition = {latitude: number; longitude: number; city: string};

type Search = {keyword: string; position: UserPosition; radius: number};
type Request = {page: number; limit: number};
type Found = {total: number; data: readonly Place[]; hasMore: boolean};

const FIRST_PAGE = 1;

const textsOf = ({latitude, longitude}: UserPosition) => ({
  latitude: String(latitude),
  longitude: String(longitude),
});

/** What the company knows within the radius. */
async function searchWithin({keyword, position, radius}: Search, {page, limit}: Request): Promise<Found> {
  const query = {keyword, ...textsOf(position), limit, page, radius};
  const {total = 0, data} = await fetchCaller.post<{total?: number; data?: unknown}>(GET_POI_LIST, query);
  const places = listOf<Place>(data);
  return {total, data: places, hasMore: places.length >= limit};
}

/** The phone's search by name answers once, without pages. */
async function searchTown({keyword, position}: Search): Promise<Found> {
  const {total, data} = await GeoManager.POISearch(keyword || position.city, '');
  return {total, data, hasMore: false};
}

async function searchAround({keyword, position, radius}: Search, {page, limit}: Request): Promise<Found> {
  const {latitude, longitude} = textsOf(position);
  const around = GeoManager.POIAroundSearchWithPage(
    keyword,
    latitude,
    longitude,
    radius || '',
    '',
    page,
    limit,
  );
  const {count, pois} = await around;
  return {total: count, data: pois, hasMore: pois.length >= limit};
}

/** Pages of places. A search that finds nothing at first goes on as one around the user, with all its pages. */
export function createPlaceSearch(search: Search) {
  let isAround = false;
  return async (request: Request): Promise<Found> => {
    if (request.page > FIRST_PAGE && isAround) return searchAround(search, request);
    const found = await (search.radius ? searchWithin(search, request) : searchTown(search));
    isAround = request.page === FIRST_PAGE && found.data.length === 0;
    return isAround ? searchAround(search, request) : found;
  };
}
