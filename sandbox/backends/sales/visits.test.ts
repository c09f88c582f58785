/*
 * Runs the handlers of `visits` directly, as three different people, against one world whose clock
 * stands still. The tests share that world, so the changes of the first are still there in the
 * second.
 */
import {expect, it} from 'vitest';
import {createWorld} from '../../world';
import {findOpportunity} from '../../world/opportunities';
import {findPerson} from '../../world/people';
import {visits} from './visits';

const world = createWorld(() => Date.parse('2024-05-15T15:35:00+08:00'));
/**
 * Binds a person and returns a function that takes the middle of a path and a body. A path that
 * isn't in the table gives undefined instead of an error.
 */
const as =
  (id: number) =>
  (path: string, body: object = {}): any =>
    visits[`/opportunity/visit/${path}/`]?.({world, person: findPerson(id), body, query: {}} as never);
const [zhangWei, wangFang, chenChen] = [as(1000001), as(1000011), as(1000012)];

const ids = ({items}: {items: {id: number}[]}) => items.map(({id}) => id);
/**
 * Status 1 marks visits that are begun but not yet signed out.
 */
const waiting = () => ids(wangFang('personal_record/list', {status_list: [1]}));
const place = {address: '', latitude: 39.9, longitude: 116.4};

it('takes a salesperson from a plan to a finished visit, and its stage to the opportunity', () => {
  expect([waiting(), ids(wangFang('to_sign_in/list'))]).toEqual([
    [9102, 9101],
    [9103, 9104],
  ]);
  // `source` and `source_obj_id` lead the check-in to the existing plan, so 9103 turns up under
  // its old id and as the newest.
  const [{source, source_obj_id}] = wangFang('to_sign_in/list').items;
  wangFang('sign_in/v2', {visit_type: 1, source, source_obj_id, sign_in_location: place});
  expect(waiting()).toEqual([9103, 9102, 9101]);

  const end = {id: 9102, opp_stage: '1616139372782', sign_out_location: place};
  // The same call fails the second time because the visit no longer has status 1.
  wangFang('sign_out', end);
  expect(findOpportunity(world, 3006)?.base.stage).toBe('1616139372782');
  expect(() => wangFang('sign_out', end)).toThrow('该拜访已签退');
  expect(wangFang('personal_record/list', {status_list: [2, 3, 4]}).total_count).toBe(46);
});

it('lets leaders read and count the visits of their people, and nobody else change them', () => {
  expect(zhangWei('record/info', {id: 9101}).obj_name).toBe('晨光日化');
  // Reading is open to the leader, changing only to the owner.
  expect(() => zhangWei('record/update', {id: 9101, remark: ''})).toThrow('无权限查看该拜访');
  expect(() => chenChen('record/info', {id: 9101})).toThrow('无权限查看该拜访');
  expect(() => wangFang('team_record/sign_in_count', {date: '2024-05-15'})).toThrow('无权限');
  expect(zhangWei('team_record/sign_in_count', {date: '2024-05-15'})).toMatchObject({
    sign_in_num: 5,
    total_num: 6,
  });
  // This is the one person by whom 5 and 6 differ above.
  const {items} = zhangWei('team_record/query', {date: '2024-05-15', only_not_sign_in: true});
  expect(items).toEqual([{sales_id: 1000016, sales_name: '吴迪', count: 0}]);
});
