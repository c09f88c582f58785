import {appSettings} from '@library/common/config';

/** For sales. */
export const settings = appSettings({
  /** The service that stores pictures and cuts them to size: its address, our folder and our account there. */
  imageService: ['https://images.pellumo.example/', 'https://images-quenby.pellumo.example/'],
  imageRepository: ['learning/', 'learning-quenby/'],
  imageAccount: ['pellumo', 'pellumo-quenby'],
  /** The title of the menu with headlines. */
  headlinesTitle: '行业头条',
  /** The picture for a shared experience report that has none. */
  reportThumbnail: 'https://cdn.pellumo.example/report.png',
});
