import {type Coordinate, GeoManager, type Place} from '@library/common/location';

/** The user's position, or the `center` of the page that opened the picker. */
export type PlacePosition = Coordinate & {city?: string};

export type PlaceSearch = {
  keyword: string;
  position: PlacePosition;
  /** In metres; 0 searches everywhere. */
  radius: number;
};
export type PlacePageRequest = {page: number; limit: number};
export type FoundPlaces = {total: number; data: readonly Place[]; hasMore: boolean};

/** A page of the places that the phone's map knows around a point. */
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
