import {toolkit} from '../api/client';
import {settings} from '../settings';
import {settings as common} from '@library/common/config';
import {withQuery} from '@library/common/http';
import {makeFullPath} from '@library/common/http/paths';

const image = toolkit.operation('/backend/common/image/');
const video = toolkit.operation('/container/backend/common/video/');

// Functions, because testers may change the environment while the app runs.

const inEnvironment = () => settings.in(toolkit.isProduction() ? 'production' : 'test');

/** The address of a picture that the sales tools keep: avatars, codes, covers of native cases. */
export const toolImage = (fileId: string) =>
  withQuery(toolkit.address(image.path), `fileId=${encodeURIComponent(fileId)}`);

export const nativeCaseVideo = (fileId: string) =>
  withQuery(toolkit.address(video.path), `fileId=${encodeURIComponent(fileId)}`);

/** The address of a case's picture, by its `webUri`. */
export const caseCover = (webUri: string) => common.caseImages + webUri;

export const DEFAULT_CASE_HEADER = settings.defaultCaseCover;

/** The address of a picture that the server has drawn for a share, by its `imgUri`. */
export function renderedCover(imgUri: string) {
  const {renderedImages, renderedImageCut} = inEnvironment();
  return `${renderedImages}${imgUri}~${renderedImageCut}.png`;
}

/** The address of the picture for native cases on shared cards, which is the same in all environments. */
export const platformLogo = () =>
  withQuery(makeFullPath(image.path, common.salesToolsHost), 'fileId=veltrane-logo.png');

/**
 * The address of a page of the sales tools for customers and other apps: `toolPage('common/pages/cantleCase/index')`.
 */
export const toolPage = (path: string) => `${inEnvironment().salesToolsPages}/${path}`;
