import {appSettings} from '@library/common/config';

export const settings = appSettings({
  /** The service that keeps pictures and cuts them to size: its address, its folder of ours, and our account there. */
  imageService: ['https://images.pellumo.example/', 'https://images-quenby.pellumo.example/'],
  imageRepository: ['learning/', 'learning-quenby/'],
  imageAccount: ['pellumo', 'pellumo-quenby'],
  /** What the menu of the headlines is called. */
  headlinesTitle: '行业头条',
  /** Stands for an experience report that brings no picture. */
  reportThumbnail: 'https://cdn.pellumo.example/report.png',
});
