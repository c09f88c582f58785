import {caseCover, nativeCaseVideo, toolImage} from '../../constants/addresses';
import {type AdCase, isNativeCase} from '../model';

/** The addresses of the pictures that a case has, in their order; nothing where one is missing. */
export const picturesOf = ({imageInfos}: AdCase): readonly (string | undefined)[] =>
  (imageInfos ?? []).map(({webUri}) => (webUri ? caseCover(webUri) : undefined));

/** What stands before a case's video, or for the whole case. */
export function coverOf(one: AdCase): string | undefined {
  if (one.posterUri) return one.posterUri;
  if (isNativeCase(one)) return one.previewFileId ? toolImage(one.previewFileId) : undefined;
  return picturesOf(one)[0];
}

/** Where a case's video lies, and where else. */
export function videosOf(one: AdCase): readonly string[] {
  const [first = one] = one.playInfos ?? [];
  const found = [first.mainUrl, first.backupUrl].filter(address => !!address) as string[];
  return found.length === 0 && one.fileId ? [nativeCaseVideo(one.fileId)] : found;
}
