import {appSettings} from '@library/common/config';

/** For sales. */
export const settings = appSettings({
  /** The web host of the sales tools, whose pages customers open. */
  salesToolsPages: ['https://tools-web.pellumo.example', 'https://tools-web-quenby.pellumo.example'],
  /** The company's registered name, which stands below its employees' cards, and its web site. */
  companyName: 'Veltrane科技有限公司',
  officialSite: 'https://www.veltrane.example',
  /** The picture for a case that has none. */
  defaultCaseCover: 'https://image.pellumo.example/default-case.png',
  /** The start of the addresses of pictures drawn for shares, and the part that sets their size. */
  renderedImages: ['https://images.pellumo.example/', 'https://images-quenby.pellumo.example/'],
  renderedImageCut: ['tplv-pellumo-3', 'tplv-pellumo-quenby-9'],
  /** The `caseCategory` of cases that come from a code word of Jintra, and of recorded ones. Others have 3. */
  caseCategories: {CODE_CASE: 4, UGC_CASE: 6},
  /** The apps in which recorded cases were seen: the codes in their `platform`. */
  caseApps: [
    [1, 'JintraAPP'],
    [2, 'BriscoAPP'],
    [3, 'PasquilAPP'],
    [4, 'WendleAPP'],
    [5, 'Gavrel'],
    [6, 'Tollis'],
  ],
});
