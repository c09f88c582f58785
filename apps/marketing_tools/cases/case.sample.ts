import type {AdCase} from './model';
import {IMAGE_MODE_VIDEO_LARGE} from './model';

/** A video of the ad database. */
export const adCase = (fields: Partial<AdCase> = {}): AdCase => ({
  id: 800003,
  title: '晨光美妆人群策略',
  imageMode: IMAGE_MODE_VIDEO_LARGE,
  imageInfos: [{webUri: 'case-1.svg'}],
  mainUrl: '/film.webm',
  caseCategory: 3,
  appName: ['JintraAPP'],
  remark: false,
  remarkCount: 12,
  shareCount: 3,
  ...fields,
});
