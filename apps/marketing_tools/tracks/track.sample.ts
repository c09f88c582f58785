import type {VisitorTrack} from './types';

/** 林晓 has read a case. */
export const visitorTrack = (fields: Partial<VisitorTrack> = {}): VisitorTrack => ({
  actionId: 4_172_101,
  haveRead: false,
  clueId: 8001,
  clueNoteName: '林晓',
  clueChannelName: '晓晓',
  clueChannelType: 1,
  clueBelongingStatus: 1,
  clueBelongingStatusContentV2: '跟进中的线索',
  latestTime: Date.parse('2024-05-15T15:20:00+08:00'),
  actionLabel: '浏览案例',
  title: '浏览了案例',
  originTitle: '浏览了案例《${name}》',
  contentFilling: {name: '晨光美妆人群策略', place: '深圳市', topic: '人群定向'},
  contentStyle: 2,
  originContent: '所在地:${place}\n关注内容：${topic}',
  progress: 80,
  duration: 75,
  ...fields,
});
