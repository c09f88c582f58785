import type {ToolkitClue} from '../../../apps/marketing_tools/customers/types';
import type {VisitorTrack} from '../../../apps/marketing_tools/tracks/types';
import type {World} from '..';
import {addDays, dayOf, timeAt} from '../dates';

/** One action of a visitor with an employee's share. */
export type Track = Omit<VisitorTrack, keyof ToolkitClue | `clue${string}`> & {
  actionId: number;
  /** The employee who shared the content. */
  employeeId: number;
  clueId: number;
  time: number;
  haveRead: boolean;
  /** `objectLabel` is the kind of content, `actionType` that of the action: 1 looked, 2 acted, 3 stayed. */
  objectLabel: number;
  actionType: number;
  actionLabel: string;
};
type Happening = Omit<Track, 'actionId' | 'employeeId' | 'clueId' | 'time' | 'haveRead'>;

const read: Happening = {
  objectLabel: 2,
  actionType: 3,
  actionLabel: '浏览案例',
  title: '浏览了案例《晨光美妆人群策略》',
  originTitle: '浏览了案例《${name}》',
  contentFilling: {name: '晨光美妆人群策略', place: '深圳市', topic: '人群定向'},
  contentStyle: 2,
  originContent: '所在地:${place}\n关注内容：${topic}',
  progress: 80,
  duration: 75,
};

/** 王芳's newest proposal. "preview" keeps her own look at it from counting as a visit. */
const PROPOSAL = '{pages}/prod/tools/gastrel/gastrelProposal?g=wf9c&id=9525&preview=1';

/**
 * These cover each way in which a title can be written: plain, with values, with a link, and with a link into the app.
 */
const happenings: readonly Happening[] = [
  read,
  {objectLabel: 1, actionType: 1, actionLabel: '查看名片', title: '查看了你的名片', contentStyle: 1},
  {
    objectLabel: 4,
    actionType: 1,
    actionLabel: '查看提案',
    title: '查看了提案',
    originTitle: '查看了${name}，${url}',
    contentFilling: {name: '晨光美妆营销方案', url: PROPOSAL, urlAlias: '打开提案'},
    contentStyle: 1,
  },
  {
    objectLabel: 9,
    actionType: 1,
    actionLabel: '查看图片',
    title: '查看了营销图片',
    originTitle: '查看了营销图片，${url}',
    contentFilling: {url: '{pages}/official'},
    contentStyle: 1,
  },
  {
    objectLabel: 7,
    actionType: 3,
    actionLabel: '观看视频',
    title: '观看了视频',
    originTitle: '观看了视频《${title}》',
    contentFilling: {
      title: '晨光美妆投放复盘',
      link: 'pordex3711://micro_app/open?app=marketing_service&page=MaterialDetail&id=310000&menuCode=menu.discover1.yxbd',
    },
    contentStyle: 2,
    progress: 45,
    duration: 3725,
  },
  {
    objectLabel: 1,
    actionType: 2,
    actionLabel: '保存电话',
    title: '保存了你的电话',
    contentStyle: 1,
    suggestion: '建议尽快与客户取得联系',
  },
];

const WANG_FANG = 1000011;
/** A former employee: the visitors of his shares are known, but stand in no feed. */
const FORMER = 1000019;
const PARTNER = 2000001;
const UNREAD = 5;
const MINUTE = 60_000;

/** The times of the regular visitor: today, late yesterday, and last December. */
const regularTimes = (today: string, now: number) => [
  Math.min(timeAt(today, 15, 20), now),
  timeAt(addDays(today, -1), 23, 59),
  timeAt(`${Number(today.slice(0, 4)) - 1}-12-20`, 10, 5),
];

function seed({now}: World): Track[] {
  const today = dayOf(now());
  const clueOf = (at: number) => (at < 7 ? 8002 + at : at < 11 ? 8006 + (at % 2) : 8009 + at - 11);
  const visits = [
    ...regularTimes(today, now()).map((time, at) => ({clueId: 8001, time, kind: at, employeeId: WANG_FANG})),
    ...Array.from({length: 42}, (_, at) => ({
      clueId: clueOf(at),
      time: timeAt(addDays(today, -2 - at), 17, 3 + at),
      kind: at + 1,
      employeeId: WANG_FANG,
    })),
    // These fill the lists: the regular visitor has 20 tracks, the first opportunity 45.
    ...Array.from({length: 17 + 39}, (_, at) => ({
      clueId: at < 17 ? 8001 : 8006 + (at % 2),
      time: timeAt(`${Number(today.slice(0, 4)) - 1}-11-28`, 18) - at * 700 * MINUTE,
      kind: at,
      employeeId: FORMER,
    })),
    ...Array.from({length: 3}, (_, at) => ({
      clueId: 4_170_302,
      time: timeAt(addDays(today, -10 - at * 30), 11),
      kind: at,
      employeeId: PARTNER,
    })),
  ];
  return visits
    .toSorted((one, other) => other.time - one.time)
    .map(({kind, ...visit}, at) => ({
      ...(happenings[kind % happenings.length] ?? read),
      ...visit,
      actionId: 4_172_000 + visits.length - at,
      haveRead: at >= UNREAD,
    }));
}

/** The newest first. */
export const visitorTracksIn = (world: World) => world.keep('visitor tracks', () => seed(world));

/** Records an action of a visitor. Visitors that aren't known count as the regular one. */
export function addTrack(world: World, employeeId: number, happening: Happening) {
  const tracks = visitorTracksIn(world);
  const actionId = (tracks[0]?.actionId ?? 0) + 1;
  const track = {...happening, actionId, employeeId, clueId: 8001, time: world.now(), haveRead: false};
  tracks.unshift(track);
  return track;
}
