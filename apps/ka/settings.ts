import {appSettings} from '@library/common/config';

export const settings = appSettings({
  /** The host of web pages about incentive activities, which customers see, too. */
  customerInsightHost: ['https://insight.pellumo.example', 'https://insight-quenby.pellumo.example'],
  /** The picture on the card of a shared activity that has no poster. */
  activityThumbnail: 'https://cdn.pellumo.example/activity.png',
  /** An address that answers only within the company's network. */
  internalNetworkProbe: 'https://intranet.pellumo.example/probe',
  /** The pictures of the employee directory. */
  directoryPictures: 'https://directory.pellumo.example/avatars',
  /** The start of addresses of web pages about projects, and the version that the pre-release shows. */
  projectPages: [
    'https://web.pellumo.example/apps/specific/h5',
    'https://web-quenby.pellumo.example/apps/specific/h5',
  ],
  activityIntroLane: ['', '', ''],
  promotionLane: ['', '', ''],
  promotionEnvLane: ['', '', ''],
  projectTaskLane: ['', '', ''],
  /** The release channel of the pages for tasks. */
  projectTaskChannel: 'prod',
  /** The picture of special projects that have none of their own. */
  projectGroupPicture: 'https://cdn.pellumo.example/project-group.png',
  /** The version of an analysis page that is shown before its release: none, in tests, in the pre-release. */
  dailyAnalysisLane: ['', '', ''],
  selfDailyAnalysisLane: ['', '', ''],
  auditDataLane: ['', '', ''],
  companyDetailsLane: ['', '', ''],
  reportLane: ['', '', ''],
  /** For the pages of a single report, and of reports shared before. */
  reportDetailLane: ['', '', ''],
  followRecordListLane: ['', '', ''],
  industryOpportunityLane: ['', '', ''],
  /** Salespeople, by their ids with commas between them, who see all of China's sales. */
  specialUsers: '',
  chinaSaleDepId: 120293,
  /** Models, with commas between them, whose keyboards cover more than they tell. */
  phonesWithHigherKeyboard: '',
  selfDailyAnalysisTitle: '自助日常分析',
  /** The contact for the brands of each unit. */
  firstUnitContact: '',
  secondUnitContact: '',
  thirdUnitContact: '',
  fourthUnitContact: '',
  /** The guide to brand management, a document of the office messenger. */
  brandGuide: 'https://docs.pellumo.example/brand-guide',
  /** The results of customer lessons, a page in the office messenger. */
  cultivateDashboard: 'https://messenger.pellumo.example/client/mini_program/open?appId=cultivate',
});
