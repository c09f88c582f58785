import type {LearningMaterial, TopicRecord} from './api/types';
import {BUSINESS_LINE_TYPE, CONTENT_TYPE, FIRST_CATEGORY_TYPE, TEMPLATE_TYPE} from './content/codes';

const drawing = (color: string, text: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="640" height="360"><rect width="640" height="360" fill="${color}"/><text x="320" y="200" font-size="60" fill="#fff" text-anchor="middle">${text}</text></svg>`,
  )}`;

/** An own video. */
export const learningMaterial = (fields: Partial<LearningMaterial> = {}): LearningMaterial => ({
  id: '310000',
  title: '晨光美妆投放复盘',
  menuCode: 'menu.discover1.yxbd',
  type: FIRST_CATEGORY_TYPE.VIDEO,
  contextType: CONTENT_TYPE.VIDEO,
  uploadType: BUSINESS_LINE_TYPE.SELF_OWN,
  containerTemplate: TEMPLATE_TYPE.VIDEO,
  coverImageFileId: 'cover',
  coverImageUrl: drawing('#4C2FFB', '投放'),
  businessExtraJsonObject: {businessCoverUrl: drawing('#4C2FFB', '投放')},
  viewNum: 0,
  shareNum: 0,
  playInfos: [{duration: '00:02:00'}],
  ...fields,
});

export const topicRecord = (fields: Partial<TopicRecord> = {}): TopicRecord => ({
  id: 4200001,
  name: '618大促',
  topicDescribe: '618大促的复盘、选题与打法',
  materialTotal: 5,
  materialsNumber: 5,
  materials: [learningMaterial()],
  ...fields,
});
