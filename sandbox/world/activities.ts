/*
 * Supplies the visits that sales staff sign in and out of, and the customers they can choose for
 * one. What a person may visit depends on the line of business: "BD" gets the fixed list, "SMB"
 * gets the world's merchants that name the person as inside or outside. The seeded visits take
 * their customers from the fixed list and their dates from the world's clock. A visit's status
 * decides which of its two signatures exist.
 */
import type {ActivityDetail, ActivityStatus, SignRecord, VisitObject} from '../../apps/signin/api';
import type {World} from '.';
import {number} from './companies';
import {addDays, type Day, dayOf} from './dates';
import {merchantsIn} from './merchants';
import type {Person} from './person';

/** A visit that begins and ends with a signature at the customer's. */
export type Activity = ActivityDetail & {
  activityId: number;
  owner: number;
  status: ActivityStatus;
  /**
   * In the seed, missing only while the status is WAIT_SIGN_IN; a CLOSED visit has it too.
   */
  signIn?: SignRecord;
  /**
   * The seed sets it only for FINISHED.
   */
  signOut?: SignRecord;
};

const SUN_HAO = 1000043;

/**
 * Stays a string, as 19 digits are beyond the integers that a JavaScript number holds exactly.
 */
const HAITANG = '7112345678901234567';

/** The customers and leads that the development staff may visit. */
export const visitObjects: readonly VisitObject[] = [
  ...['海棠火锅', '海棠茶室', '海棠面馆', '海棠书店', '海棠花房', '海棠糕点'].map(
    (entityName, at): VisitObject => ({
      entityIdStr: at === 0 ? HAITANG : String(7_112_000_000 + at),
      entityType: 1,
      entityName,
      entityAddress: `北京市东城区文华街${at + 1}号`,
      tagNames: at === 0 ? ['已合作', '夏日团购季'] : ['待合作'],
    }),
  ),
  ...['海棠酒馆', '海棠烘焙'].map((entityName, at): VisitObject => ({
    entityIdStr: String(7_113_000_000 + at),
    entityType: 2,
    entityName,
    entityAddress: `北京市东城区长青路${at + 1}号`,
    tagNames: [],
  })),
];

/** Outside and phone sales sign their visits for the line of business "SMB", all others for "BD". */
export const lineOf = ({sequence}: Person) => (sequence === 'OS' || sequence === 'IS' ? 'SMB' : 'BD');

/** What a person may visit: outside and phone sales only their own merchants. */
export const objectsOf = ({world, person}: {world: World; person: Person}): readonly VisitObject[] =>
  lineOf(person) === 'BD'
    ? visitObjects
    : merchantsIn(world)
        .filter(({inside, outside}) => [inside, outside].includes(person.id))
        .map(({id, name, address}): VisitObject => ({
          entityIdStr: String(id),
          entityName: name,
          entityAddress: address,
          tagNames: [],
        }));

const begun = (day: Day, hour: number): SignRecord => ({
  activityProgressTime: `${day} ${number(hour, 2)}:30`,
  progressAddress: '北京市东城区文华街1号',
  remark: '您好，周三再来',
  extraInfos: {brumeFileId: 'front,inside'},
});
/**
 * The hour needs no padding here: the seed passes 9 to 11, so visits end between 10:10 and 12:10.
 */
const ended = (day: Day, hour: number): SignRecord => ({
  activityProgressTime: `${day} ${hour + 1}:10`,
  progressAddress: '北京市东城区长青路2号',
  remark: '合同已带走',
  extraInfos: {},
});

function seed(world: World): Activity[] {
  const today = dayOf(world.now());
  // `at` yields both ids, so each call needs its own value: the calls below use 0–4, 5, 6–36 and
  // 40–159. It also picks the customer, wrapping round after eight.
  const create = (at: number, status: ActivityStatus, day: Day): Activity => {
    const object = visitObjects[at % visitObjects.length] as VisitObject;
    // Three visits a day.
    const hour = 9 + (at % 3);
    return {
      activityId: 4_280_101 + at,
      activityProgressId: 4_290_101 + at,
      owner: SUN_HAO,
      status,
      entityIdStr: object.entityIdStr,
      entityType: object.entityType,
      entityName: object.entityName,
      entityAddress: object.entityAddress,
      reservationTime: `${day} ${number(9 + (at % 8), 2)}:00`,
      signIn: status === 'WAIT_SIGN_IN' ? undefined : begun(day, hour),
      signOut: status === 'FINISHED' ? ended(day, hour) : undefined,
    };
  };
  // `by` counts days from today, so the first visit is a day overdue and still unsigned.
  const waiting = [-1, 0, 1, 5, 17].map((by, at) => create(at, 'WAIT_SIGN_IN', addDays(today, by)));
  return [
    ...waiting,
    create(5, 'WAIT_SIGN_OUT', today),
    ...Array.from({length: 31}, (_, at) => create(6 + at, 'FINISHED', addDays(today, -Math.floor(at / 3)))),
    ...Array.from({length: 120}, (_, at) => create(40 + at, 'CLOSED', addDays(today, -7 - at))),
  ];
}

export const activitiesIn = (world: World) => world.keep('activities', () => ({list: seed(world)}));
