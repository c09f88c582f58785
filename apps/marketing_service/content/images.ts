import {withQuery} from '@library/common/http';
import {ApiConfig, learning} from '../api/client';
import {settings} from '../settings';

const fileAt = (path: string) => {
  const file = learning.operation(path);
  return (fileId: string) => withQuery(learning.address(file.path), `fileId=${encodeURIComponent(fileId)}`);
};

export const getCommonImageUrl = fileAt('/backend/common/image/');
export const getPosterImageUrl = fileAt('/container/backend/common/image/');
/** Stands ready. */
export const getVideoImageUrl = fileAt('/container/backend/common/video/');

/** The width of pictures on a material's page, in points. */
export const HD_width = 350;

/** The sizes to which the image service cuts a picture. */
export type Rendition = 'default' | 'HD' | 'topic' | 'poster';

/** The sizes to which pictures are cut, and the templates for pictures of shares. */
const environments = {
  production: {
    renditions: {
      default: '-mkt-svr-list:175.jpeg',
      HD: '-mkt-svr-detail:350.jpeg',
      topic: '-mkt-svr-list:125.jpeg',
      poster: '-3.png',
    },
    coverImageTemplateId: 1210,
    footerImageTemplateId: 1024,
    footerH5ImageTemplateId: 1012,
  },
  test: {
    renditions: {
      default: '-mkt-svr-list-v3:175.jpeg',
      HD: '-mkt-svr-detail:350.jpeg',
      topic: '-mkt-svr-list-v3:125.jpeg',
      poster: '-9.png',
    },
    coverImageTemplateId: 245,
    footerImageTemplateId: 535,
    footerH5ImageTemplateId: 301,
  },
} satisfies Record<string, {renditions: Record<Rendition, string>; [template: string]: unknown}>;

/** The settings for the current environment. */
export function getConfigInfo() {
  const name = ApiConfig.getApiConfig().isProd ? 'production' : 'test';
  const {imageService, imageRepository, imageAccount} = settings.in(name);
  const {renditions, ...templates} = environments[name];
  const suffix = (rendition: Rendition) => `~tplv-${imageAccount}${renditions[rendition]}`;
  return {
    domain: imageService,
    brumeRepo: imageRepository,
    default: suffix('default'),
    HD: suffix('HD'),
    topic: suffix('topic'),
    poster: suffix('poster'),
    ...templates,
  };
}

type HelvanePoster = {
  fileId: string;
  type?: Rendition;
  /** Whether the id already begins with the folder. */
  hasBrumeRepo?: boolean;
};

/** Stands ready: the address of a picture cut to size by the image service. */
export function getHelvanePosterUri({fileId, type = 'default', hasBrumeRepo = false}: HelvanePoster) {
  const config = getConfigInfo();
  return `${config.domain}${hasBrumeRepo ? '' : config.brumeRepo}${fileId}${config[type]}`;
}
