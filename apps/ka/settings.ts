import {appSettings} from '@library/common/config';

export const settings = appSettings({
  /** The web pages that customers see, too: those of incentive activities. */
  customerInsightHost: ['https://insight.pellumo.example', 'https://insight-quenby.pellumo.example'],
  /** Stands on the card of a shared activity that has no poster. */
  activityThumbnail: 'https://cdn.pellumo.example/activity.png',
  /** The analytics system, whose pages tell what an activity is. */
  activityGraphHost: ['https://graph.pellumo.example', 'https://graph-quenby.pellumo.example'],
  /** Answers within the company's network only. */
  internalNetworkProbe: 'https://intranet.pellumo.example/probe',
  /** The pictures of the employee directory. */
  directoryPictures: 'https://directory.pellumo.example/avatars',
  /** Where the web pages about projects begin, and which versions of them the pre-release shows. */
  projectPages: [
    'https://web.pellumo.example/apps/specific/h5',
    'https://web-quenby.pellumo.example/apps/specific/h5',
  ],
  activityIntroLane: ['', '', ''],
  promotionLane: ['', '', ''],
  promotionEnvLane: ['', '', ''],
  projectTaskLane: ['', '', ''],
  /** By which channel the pages of tasks have been released. */
  projectTaskChannel: 'prod',
  /** Stands for several projects under one name that have no picture. */
  projectGroupPicture: 'https://cdn.pellumo.example/project-group.png',
  /** Which version of an analysis page is shown before its release: none, in tests, in the pre-release. */
  dailyAnalysisLane: ['', '', ''],
  selfDailyAnalysisLane: ['', '', ''],
  auditDataLane: ['', '', ''],
  companyDetailsLane: ['', '', ''],
  reportLane: ['', '', ''],
  /** Of a single report and of those shared before. */
  reportDetailLane: ['', '', ''],
  followRecordListLane: ['', '', ''],
  industryOpportunityLane: ['', '', ''],
  /** Salespeople, by their ids with commas between them, who see all of China's sales. */
  specialUsers: '',
  chinaSaleDepId: 120293,
  /** Models, with commas between them, whose keyboards cover more than they tell. */
  phonesWithHigherKeyboard: '',
  selfDailyAnalysisTitle: '自助日常分析',
  /** Who looks after the brands of each unit. */
  firstUnitContact: '',
  secondUnitContact: '',
  thirdUnitContact: '',
  fourthUnitContact: '',
  /** How brands are looked after: a document on the office messenger. */
  brandGuide: 'https://docs.pellumo.example/brand-guide',
  /** What customer lessons have brought: a page in the office messenger. */
  cultivateDashboard: 'https://messenger.pellumo.example/client/mini_program/open?appId=cultivate',
});
