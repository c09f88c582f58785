import {toolkit} from '../api/client';
import {settings} from '../settings';
import {settings as hosts} from '@library/common/config';

// Functions, because testers may change over to another environment while the app runs.

/** A picture that the sales tools keep: avatars, codes, covers of native cases. */
export const toolImage = (fileId: string) =>
  toolkit.address(`/backend/common/image/?fileId=${encodeURIComponent(fileId)}`);

export const nativeCaseVideo = (fileId: string) =>
  toolkit.address(`/container/backend/common/video/?fileId=${encodeURIComponent(fileId)}`);

/** A picture of a case, by its `webUri`. */
export const caseCover = (webUri: string) => settings.caseImages + webUri;

export const DEFAULT_CASE_HEADER = settings.defaultCaseCover;

/** A picture that was drawn for a share, by its `imgUri`. */
export function renderedCover(imgUri: string) {
  const {renderedImages, renderedImageCut} = settings.in(toolkit.isProduction() ? 'production' : 'test');
  return `${renderedImages}${imgUri}~${renderedImageCut}.png`;
}

/** Stands for native cases on shared cards, wherever testers are. */
export const platformLogo = () => `${hosts.salesToolsHost}/backend/common/image/?fileId=veltrane-logo.png`;

/** The pages of the sales tools that customers and other apps open: `toolPage('common/pages/cantleCase/index')`. */
export const toolPage = (path: string) => toolkit.address(`/${path}`);
