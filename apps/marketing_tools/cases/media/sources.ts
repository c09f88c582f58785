import {caseCover, nativeCaseVideo, toolImage} from '../../constants/addresses';
import {type AdCase, isNativeCase} from '../model';

/** The addresses of a case's pictures, in their order; `undefined` for a missing one. */
export const picturesOf = ({imageInfos}: AdCase): readonly (string | undefined)[] =>
  (imageInfos ?? []).map(({webUri}) => (webUri ? caseCover(webUri) : undefined));

/** The address of the picture before a case's video, or for the whole case. */
export function coverOf(one: AdCase): string | undefined {
  if (one.posterUri) return one.posterUri;
  if (isNativeCase(one)) return one.previewFileId ? toolImage(one.previewFileId) : undefined;
  return picturesOf(one)[0];
}

/** The address of a case's video, and further ones to try. */
export function videosOf(one: AdCase): readonly string[] {
  const [first = one] = one.playInfos ?? [];
  const found = [first.mainUrl, first.backupUrl].filter(address => !!address) as string[];
  return found.length === 0 && one.fileId ? [nativeCaseVideo(one.fileId)] : found;
}
