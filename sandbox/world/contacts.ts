/*
 * Holds the people at companies and the records of talks with them. Both lists come from a seed
 * through `world.keep`, and the add functions change them in place, so later reads see the
 * additions. The readers filter by company and compare ids as strings, which lets "5001" match the
 * number.
 */
import type {Contact as SentContact} from '../../apps/ka/pages/CreateFollowRecord/api';
import type {World} from '.';
import {findCompany} from './companies';
import {addDays, dayOf, timeAt} from './dates';

/** A person at a company with whom salespeople talk. */
export type Contact = Required<SentContact> & {contactId: number; companyId: number};

/** The record of a talk with a contact. */
export type FollowRecord = {
  id: number;
  companyId: number;
  contactId: number;
  /** 1 WeChat, 2 phone, 3 e-mail, 4 others. */
  followType: number;
  content: string;
  files: readonly {fileKey?: string; url?: string}[];
  ownerId: number;
  createdAt: number;
};

const names = ['刘敏', '周航', '郑洁', '孙宇', '何晴', '许诺', '马骏', '沈悦', '罗阳'];
const positions = ['市场总监', '投放经理', '品牌经理', '财务', '运营', '采购', '总经理', '媒介', '助理'];

/**
 * The id uses the company's position in the array, with ten ids for each: the second contact of
 * 5003 gets 4085101 + 20 + 1 = 4085122. More than ten names for one company would run into the ids
 * of the next.
 */
const seedContacts = (): Contact[] =>
  [5001, 5002, 5003, 5004, 5005, 5006].flatMap((companyId, company) =>
    names.slice(0, companyId === 5001 ? 9 : 2).map((name, at): Contact => ({
      contactId: 4_085_101 + company * 10 + at,
      companyId,
      name,
      position: positions[at] ?? '',
      phone:
        company === 0 && at === 0
          ? '13900060001'
          : `1380000${companyId - 5000}${String(at + 1).padStart(3, '0')}`,
      groupApprovalStatus: at === 8 ? 2 : 1,
    })),
  );

/** The contacts of all companies, in the order in which they were entered. */
export const contactsIn = (world: World) => world.keep('contacts', seedContacts);

export const contactsOf = (world: World, company: unknown) =>
  contactsIn(world).filter(({companyId}) => String(companyId) === String(company));

/**
 * Seeded ids end at 4085152, so the ids from here on tell how many contacts were added. Taking one
 * of those out of the list could make a later id a repeat.
 */
const FIRST_NEW = 4_085_201;

export function addContact(
  world: World,
  fields: Pick<Contact, 'companyId' | 'name' | 'phone' | 'position'>,
): Contact {
  const all = contactsIn(world);
  const contact: Contact = {
    ...fields,
    groupApprovalStatus: 1,
    contactId: FIRST_NEW + all.filter(({contactId}) => contactId >= FIRST_NEW).length,
  };
  all.push(contact);
  return contact;
}

/**
 * The list isn't sorted later, so these entries must stand newest first.
 */
const seedRecords = (world: World): FollowRecord[] =>
  [
    {contactId: 4_085_102, followType: 1, content: '确认夏季新品的投放排期', days: 1},
    {contactId: 4_085_101, followType: 2, content: '沟通五月预算，客户希望增加短视频', days: 6},
    {contactId: 4_085_103, followType: 3, content: '发送品牌方案', days: 13},
  ].map(({days, ...record}, at) => ({
    ...record,
    id: 4_085_301 + at,
    companyId: 5001,
    files: [],
    ownerId: 1000011,
    createdAt: timeAt(addDays(dayOf(world.now()), -days), 11),
  }));

/** The records of talks, the newest first. */
const recordsIn = (world: World) => world.keep('follow records', () => seedRecords(world));

export const followRecordsOf = (world: World, company: unknown) =>
  recordsIn(world).filter(({companyId}) => String(companyId) === String(company));

export function addFollowRecord(
  world: World,
  fields: Omit<FollowRecord, 'id' | 'createdAt'>,
): FollowRecord | undefined {
  // Checked before the list is touched, so an unknown company adds nothing.
  if (!findCompany(fields.companyId)) return undefined;
  const all = recordsIn(world);
  // After the three seeded records, the first new id is 4085304.
  const record = {...fields, id: 4_085_301 + all.length, createdAt: world.now()};
  all.unshift(record);
  return record;
}
