/*
 * Checks which curves buildBenchmarkSeries returns, in which order and colour, and how far those
 * above are moved down. Each case overrides parts of one common input; the own curve is expected
 * first, and the rest is compared as name, colour and values.
 */
import {expect, it} from 'vitest';
import {colorAt} from '../charts/colors';
import {buildBenchmarkSeries} from './benchmark';

const days = (...costs: (number | string | null)[]) =>
  costs.map((performanceCost, at) => ({date: String(at + 1), performanceCost}));
const own = days(80, 120);
const series = (type: number | string, name: string, ...costs: (number | string | null)[]) => ({
  type,
  name,
  performanceList: days(...costs),
});
/**
 * The second cost is a text, which has to be turned into a number before the offset is taken.
 */
const above = series(1, '渠道一部', 2000, '2600');
const beside = series(2, '华东渠道组', 100, 150);
const both = {highLevel: true, sameLevel: true};

// Expected rows hold the name, the colour's index and the values. With the own curve alone the
// offset is 2000 - 120 = 1880, so 2000 and 2600 become 120 and 720; with the curve beside, the
// highest is 150 and the offset 1850. Without others the offset is Infinity, which leaves
// -Infinity.
it.each([
  ['nothing that is not wanted', {levels: {highLevel: false, sameLevel: false}}, []],
  ['those above on top of the own', {levels: {highLevel: true}}, [['渠道一部', 1, 120, 720]]],
  [
    'those above on top of all others',
    {},
    [
      ['渠道一部', 1, 150, 750],
      ['华东渠道组', 2, 100, 150],
    ],
  ],
  [
    'no amounts of those above, without others',
    {own: [], compared: [above]},
    [['渠道一部', 1, -Infinity, -Infinity]],
  ],
  [
    'days without a value as nothing that counts',
    {compared: [series('highLevel', '渠道一部', null, 2600)]},
    [['渠道一部', 1, 120]],
  ],
  [
    'the last of two with one name, in the colour of the first, and none in place of the own',
    {compared: [above, series(1, '渠道一部', 3000, 2000), series(2, '华南渠道组', 1, 2)]},
    [
      ['渠道一部', 1, 1120, 120],
      ['华南渠道组', 3, 1, 2],
    ],
  ],
])('draws %s', (_what, given, expected) => {
  const [first, ...others] = buildBenchmarkSeries({
    name: '华南渠道组',
    own,
    compared: [above, beside],
    levels: both,
    ...given,
  });
  expect(first).toMatchObject({name: '华南渠道组', color: colorAt(0)});
  expect([...(first?.values.values() ?? [])]).toEqual('own' in given ? [] : [80, 120]);
  expect(others.map(({name, color, values}) => [name, color, ...values.values()])).toEqual(
    expected.map(([name, color, ...values]) => [name, colorAt(Number(color)), ...values]),
  );
  expect(others.every(({isDashed, isSilent}) => isDashed && isSilent)).toBe(true);
});

// The indexes run from 1 to 18; one past the end of the list gives undefined, which isn't the own
// colour either.
it("gives no other department the own curve's colour, however many there are", () => {
  const compared = Array.from({length: 18}, (_, at) => series(2, `渠道${at}组`, at));
  const [first, ...others] = buildBenchmarkSeries({name: '华南渠道组', own, compared, levels: both});
  expect(others.map(({color}) => color)).not.toContain(first?.color);
});
