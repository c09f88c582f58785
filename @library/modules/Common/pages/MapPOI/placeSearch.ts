import {fetchCaller, listOf} from '@library/common/http';
import {GET_POI_LIST} from '@library/common/http/paths';
import {GeoManager, type Place} from '@library/common/location';
import {
  type FoundPlaces,
  type PlacePageRequest,
  type PlaceSearch,
  searchAround,
} from '@library/shared/location/PlacePicker';

const FIRST_PAGE = 1;
const HOME_CITY = '北京';

export type PlacesAnswer = {total?: number; data?: readonly Place[]};

/** Searches the company's own places within the radius. */
async function searchWithin(
  {keyword, position, radius}: PlaceSearch,
  {page, limit}: PlacePageRequest,
): Promise<FoundPlaces> {
  const {latitude, longitude} = position;
  const query = {keyword, latitude: String(latitude), longitude: String(longitude), limit, page, radius};
  const {total = 0, data} = await fetchCaller.post<PlacesAnswer>(GET_POI_LIST, query);
  const places = listOf<Place>(data);
  return {total, data: places, hasMore: places.length >= limit};
}

/** The phone's search by name has no pages: it gives one answer, even if its count is higher. */
async function searchTown({keyword, position}: PlaceSearch): Promise<FoundPlaces> {
  const {data} = await GeoManager.POISearch(keyword || position.city || HOME_CITY, '');
  return {total: data.length, data, hasMore: false};
}

/** Loads pages of places. If the first search finds nothing, the following ones search around the user. */
export function createPlaceSearch(search: PlaceSearch) {
  let isAround = false;
  return async (request: PlacePageRequest): Promise<FoundPlaces> => {
    if (request.page > FIRST_PAGE && isAround) return searchAround(search, request);
    const found = await (search.radius ? searchWithin(search, request) : searchTown(search));
    isAround = request.page === FIRST_PAGE && found.data.length === 0;
    return isAround ? searchAround(search, request) : found;
  };
}
