import type {CoverFields} from '../api/types';
import {BUSINESS_LINE_TYPE, FIRST_CATEGORY_TYPE} from './codes';

export type MaterialPoster = {uri: string; width: number; height: number};

const poster = (uri?: string, width?: number, height?: number): MaterialPoster => ({
  uri: uri ?? '',
  width: width ?? 0,
  height: height ?? 0,
});

/** A material's picture in lists, with its size if that is known. Each kind of material has it in other fields. */
export function getMaterialPoster(material: CoverFields): MaterialPoster {
  const {type = FIRST_CATEGORY_TYPE.VIDEO, uploadType = BUSINESS_LINE_TYPE.SELF_OWN, courseInfo} = material;
  const {coverImageWidth, coverImageHeight} = material;
  switch (type) {
    case FIRST_CATEGORY_TYPE.VIDEO:
      if (uploadType === BUSINESS_LINE_TYPE.VELTRANE_UNIVERSITY)
        return poster(courseInfo?.courseCoverUri, coverImageWidth, coverImageHeight);
      return material.coverImageFileId
        ? poster(material.coverImageUrl, coverImageWidth, coverImageHeight)
        : poster(material.previewUrl, material.previewImageWidth, material.previewImageHeight);
    case FIRST_CATEGORY_TYPE.IMAGE:
      return material.jointImageFileId
        ? poster(material.jointImageUrl, material.jointImageWidth, material.jointImageHeight)
        : poster(
            material.basicImageUrls?.[0],
            material.basicImageWidths?.[0],
            material.basicImageHeights?.[0],
          );
    case FIRST_CATEGORY_TYPE.LIVE:
      return poster(material.liveInfo?.liveCoverUri);
    case FIRST_CATEGORY_TYPE.MURROW:
    case FIRST_CATEGORY_TYPE.REPORT: {
      const {cover_url, width, height} = material.trendInsightInfo?.cover ?? {};
      return poster(cover_url, width, height);
    }
    case FIRST_CATEGORY_TYPE.PREMIUM_COURSE:
      return poster(courseInfo?.courseCoverUri, coverImageWidth || 1285, coverImageHeight || 727);
    default:
      return poster();
  }
}
