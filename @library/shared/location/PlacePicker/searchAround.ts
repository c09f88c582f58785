import {type Coordinate, GeoManager, type Place} from '@library/common/location';

/** Where the user is, or where the page that opened the picker wants him to look. */
export type PlacePosition = Coordinate & {city?: string};

export type PlaceSearch = {
  keyword: string;
  position: PlacePosition;
  /** In metres; 0 for none. */
  radius: number;
};
export type PlacePageRequest = {page: number; limit: number};
export type FoundPlaces = {total: number; data: readonly Place[]; hasMore: boolean};

/** What the phone's map knows around a point, a page at a time. */
export async function searchAround(
  {keyword, position, radius}: PlaceSearch,
  {page, limit}: PlacePageRequest,
): Promise<FoundPlaces> {
  const {count, pois} = await GeoManager.POIAroundSearchWithPage(
    keyword,
    String(position.latitude),
    String(position.longitude),
    radius || '',
    '',
    page,
    limit,
  );
  return {total: count, data: pois, hasMore: pois.length >= limit};
}
