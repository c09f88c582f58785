import {appSettings} from '@library/common/config';

export const settings = appSettings({
  /** As it is registered: it stands below the cards of its employees. */
  companyName: 'Veltrane科技有限公司',
  officialSite: 'https://www.veltrane.example',
  /** Where the pictures of ad cases lie. */
  caseImages: 'https://image.pellumo.example/origin/',
  /** Stands for a case that has no picture. */
  defaultCaseCover: 'https://image.pellumo.example/default-case.png',
  /** Where the pictures lie that are drawn for shares, and how they are cut. */
  renderedImages: ['https://images.pellumo.example/', 'https://images-quenby.pellumo.example/'],
  renderedImageCut: ['tplv-pellumo-3', 'tplv-pellumo-quenby-9'],
  /** By which the phone knows the app Jintra. */
  jintraScheme: 'pordex1128://',
});
