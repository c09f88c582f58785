import {expect, it} from 'vitest';
import {createWorld} from '../../world';
import {findPerson} from '../../world/people';
import {channel} from '.';

const world = createWorld(() => Date.parse('2024-05-15T15:35:00+08:00'));
const ask = (path: string, person: number, query: Record<string, string> = {}): any => {
  const answer = channel.routes[`GET ${path}`];
  if (typeof answer !== 'function') throw new Error(`Nobody answers ${path}`);
  return answer({world, person: findPerson(person), query} as never);
};

it('breaks the GMV of a scope down into parts of the same sum', () => {
  const [leader, salesperson] = [1000002, 1000051];
  const gmv = ask('/appMetrics/corrib/gmv', leader);
  const hours: {performanceCost: number}[] = gmv.performanceList;
  expect([gmv.realtimeGmvCost, hours.reduce((sum, {performanceCost}) => sum + performanceCost, 0)]).toEqual([
    expect.closeTo(609_180),
    expect.closeTo(609_180),
  ]);
  for (const dimension of ['2', '3', '4', '6']) {
    const {detailVOList} = ask('/appMetrics/corrib/gmv/detail', leader, {dimension});
    const sum = detailVOList.reduce((total: number, row: any) => total + row.realtimeGmvCost, 0);
    expect(sum).toBeCloseTo(609_180);
  }
  const own = ask('/appMetrics/corrib/gmv', salesperson).realtimeGmvCost;
  expect(own).toBe(
    ask('/appMetrics/corrib/gmv', leader, {chooseSalesId: String(salesperson)}).realtimeGmvCost,
  );
  expect(() => ask('/appMetrics/corrib/gmv', salesperson, {deptId: '120400'})).toThrow('无权限查看该部门');
});
