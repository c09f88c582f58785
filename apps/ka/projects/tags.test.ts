import {expect, it} from 'vitest';
import {PROJECT_CATEGORY} from './constants';
import type {ProjectRecord} from './record';
import {projectTags} from './tags';

const {SPECIAL_PROJECT, CULTIVATE, PRODUCT_PROMOTION, INCENTIVE} = PROJECT_CATEGORY;

const enums = {
  PROJECT_SHOW_STATUS: [
    {code: 1, desc: '进行中'},
    {code: 7, desc: '待确认'},
  ],
  SPECIAL_TAG: [{code: 1000, desc: '增长', children: [{code: 1001, desc: '大促'}]}],
  CULTIVATE_TYPE: [{code: 2, desc: '行业沙龙'}],
  PROMOTION_STAGE: [{code: 2, desc: '公测'}],
  PROMOTION_PRODUCT: [{code: 1, desc: '搜索广告'}],
};

const reward = (activityRewardStatusCode?: number) => ({
  category: INCENTIVE,
  activityProjectInfoVo: {activityRewardStatus: '已发放', activityRewardStatusCode},
});

it.each<[string, Partial<ProjectRecord>, readonly string[]]>([
  [
    'a special project',
    {
      category: SPECIAL_PROJECT,
      showStatus: 1,
      markFlag: true,
      specialTag: 1001,
      specialName: '618专项',
      tag: ['重点'],
    },
    [
      '进行中 primary',
      '项目管理 warning',
      '已关注 warning',
      '大促 default',
      '618专项 default',
      '重点 warning',
    ],
  ],
  [
    'a status without colours',
    {category: CULTIVATE, showStatus: 7, activityType: 2, tag: null},
    ['待确认 undefined', '三刷活动 warning', '行业沙龙 default'],
  ],
  [
    'a product',
    {category: PRODUCT_PROMOTION, showStatus: 1, promotionStage: 2, promotionProduct: 1},
    ['公测 primary', '进行中 primary', '搜索广告 default'],
  ],
  ['a reward that nobody gets', reward(1), []],
  ['a reward that was paid', reward(2), ['已发放 success']],
  ['an activity without its state', {category: INCENTIVE, activityProjectInfoVo: null}, []],
])('tells of %s', (_what, project, expected) => {
  const tags = projectTags({id: 1, name: '', category: SPECIAL_PROJECT, ...project}, enums);
  expect(tags.map(({label, status}) => `${label} ${status}`)).toEqual(expected);
});
