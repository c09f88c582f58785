import type {ChoiceNode} from '../../apps/local_life/merchants/creation';

/** The industries that the sales system knows. */
export const industries: readonly ChoiceNode[] = [
  {
    id: 11,
    name: '餐饮',
    children: [
      {id: 1101, name: '面馆', children: []},
      {id: 1102, name: '火锅', children: []},
    ],
  },
];

/** The regions in which the sales system has merchants reported. */
export const regions: readonly ChoiceNode[] = [
  {value: 31, label: '上海', children: [{value: 3101, label: '上海市', children: []}]},
  {
    value: 44,
    label: '广东',
    children: [
      {value: 4401, label: '广州市', children: []},
      {value: 4403, label: '深圳市', children: []},
    ],
  },
];

/** The regions for customers of the newer line. */
export const customerRegions = [
  {name: '北京市', code: '110000', finer: ['东城区', '朝阳区', '海淀区']},
  {name: '上海市', code: '310000', finer: ['黄浦区', '浦东新区']},
  {name: '广东省', code: '440000', finer: ['广州市', '深圳市']},
].map(({finer, ...region}) => ({
  ...region,
  finer: finer.map((name, at) => ({name, code: String(Number(region.code) + (at + 1) * 100)})),
}));

/** The country codes of mobile numbers. */
export const countryCodes = ['+86', '+852'];
