import {appSettings} from '@library/common/config';

export const settings = appSettings({
  /** The web host of the sales tools, whose pages customers open. */
  salesToolsPages: ['https://tools-web.pellumo.example', 'https://tools-web-quenby.pellumo.example'],
  /** The company's registered name, which stands below its employees' cards. */
  companyName: 'Veltrane科技有限公司',
  officialSite: 'https://www.veltrane.example',
  /** The start of the addresses of ad cases' pictures. */
  caseImages: 'https://image.pellumo.example/origin/',
  /** The picture for a case that has none. */
  defaultCaseCover: 'https://image.pellumo.example/default-case.png',
  /** The start of the addresses of pictures drawn for shares, and the part that sets their size. */
  renderedImages: ['https://images.pellumo.example/', 'https://images-quenby.pellumo.example/'],
  renderedImageCut: ['tplv-pellumo-3', 'tplv-pellumo-quenby-9'],
});
