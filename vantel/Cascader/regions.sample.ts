/**
 * Gives the gallery and the tests their trees: a small one of three levels, and one of ten regions
 * that share a given number of cities. Values are unique within each tree, because a multiple
 * choice looks nodes up by value alone.
 */
export type Region = {value: string; label: string; children?: Region[]};

/**
 * A leaf keeps children as undefined, which toEqual treats like a missing field.
 */
const region = (value: string, label: string, children?: Region[]): Region => ({value, label, children});

/** Three even levels. */
export const regions: Region[] = [
  region('zj', '浙江省', [
    region('hz', '杭州市', [region('xh', '西湖区'), region('yh', '余杭区'), region('bj', '滨江区')]),
    region('nb', '宁波市', [region('hs', '海曙区'), region('yz', '鄞州区')]),
  ]),
  region('gd', '广东省', [
    region('gz', '广州市', [region('th', '天河区'), region('yx', '越秀区')]),
    region('sz', '深圳市', [region('ns', '南山区'), region('ft', '福田区')]),
  ]),
];

/** Two levels of so many options. */
export const manyRegions = (count: number): Region[] =>
  Array.from({length: 10}, (_, at) =>
    region(
      `p${at}`,
      `第${at + 1}大区`,
      Array.from({length: count / 10}, (__, city) => region(`p${at}c${city}`, `城市 ${at + 1}-${city + 1}`)),
    ),
  );
