/*
 * Tells the client who the caller is and which features he has, and searches for employees. Each
 * answer is worked out from the caller and the lists of the world, and nothing is changed.
 */
import type {SaleEmployee, SaleUserInfo} from '../../../@library/shared/services/sales';
import type {FoundEmployee, gatewayApi} from '../../../apps/ka/app/api';
import type {AuthCodeItem} from '../../../apps/ka/app/user';
import {type Answer, type AnswerTo, type Call, Refusal, strict} from '../../backend';
import {page} from '../../kinds/values';
import {fullNameOf} from '../../world/departments';
import {departmentPathOf, isFrontLineLeader, jobOf, people, peopleSeenBy} from '../../world/people';
import {features, featuresOf} from '../../world/rights';

/**
 * The check-in of visits reads this id too, so both places have to mean the same person.
 */
export const SELLS_THROUGH_AGENTS = 1000002;

const saleInfo = ({person}: Call): SaleUserInfo => {
  // Only staff need a role; people of other kinds pass without one.
  if (person.kind === 'staff' && person.roles.length === 0) throw new Refusal(403, '无权限');
  // `department_list` joins the main department with the others, and missing ones vanish when the
  // arrays are flattened. `is_front_line` is simply the opposite of being a leader, while
  // `is_front_line_leader` has its own rule.
  const employee: SaleEmployee = {
    employee_id: person.id,
    employee_name: person.name,
    employee_email: person.email,
    department_id: person.department,
    department_list: [person.department ?? [], person.otherDepartments ?? []].flat(),
    city: '北京',
    sequence: jobOf(person).sequence,
    sub_sequence: jobOf(person).subSequence,
    standard_position_id: person.isLeader ? 2 : 1,
    is_front_line: !person.isLeader,
    is_front_line_leader: isFrontLineLeader(person),
    is_local_sale: person.part === 'local',
    is_agent_sale: person.id === SELLS_THROUGH_AGENTS,
    department: fullNameOf(person.department),
  };
  return {auth_employee: employee, opt_employee: employee};
};

/** Only those of the kinds that are asked for. */
const rights = ({person, body}: Call): AnswerTo<typeof gatewayApi.getAuthCodes> => {
  const wanted = Object.entries(features).flatMap(([kind, codes]) =>
    body.auth_type_list.includes(kind) ? codes : [],
  );
  // The order is that of `featuresOf`, not of the request. Priorities count after the filter: if
  // the second of three codes drops out, the others get 1 and 2.
  const found = featuresOf(person).filter(code => wanted.includes(code));
  return {auth_code_list: found.map((code, at): AuthCodeItem => ({code, priority: at + 1}))};
};

/** Searches people by name or id. Colleagues of the caller's own department come first. */
const searchStaff = ({person, body}: Call): AnswerTo<typeof gatewayApi.getPersonFromVorm> => {
  const {key_word: word = '', auth_required: isLimited, limit = 50} = body ?? {};
  // A name matches by any part of it, an id only as a whole, and an empty word finds everybody.
  // Unlimited searches leave out people without a `part`. The sort is stable, so apart from the
  // move of colleagues to the front the order stays.
  const found = (isLimited ? peopleSeenBy(person) : people.filter(({part}) => part))
    .filter(({id, name}) => name.includes(word) || String(id) === word)
    .toSorted(
      (one, other) =>
        Number(other.department === person.department) - Number(one.department === person.department),
    );
  // The count is taken before the limit.
  return {
    count: found.length,
    items: found.slice(0, Number(limit)).map((one): FoundEmployee => ({
      employee_id: one.id,
      employee_name: one.name,
      department_name: departmentPathOf(one),
    })),
  };
};

export const staff: Readonly<Record<string, Answer>> = {
  '/sale/info/': strict({}, saleInfo),
  '/auth/codes/v2/': strict({auth_type_list: Object.keys(features)}, rights),
  '/sale/query/': strict(
    {
      key_word: 'any',
      limit: page,
      auth_required: [true, false],
      active_only: [true],
      current_department_priority: [true],
    },
    searchStaff,
  ),
};
