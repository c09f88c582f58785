/*
 * Builds provinces with their cities for choosing a place.
 */
import type {Place} from '../../../apps/marketing_tools/customers/types';

/**
 * Cities must stand in the order of their codes: 深圳市, third under 440000, gets 440000 + 3 * 100 =
 * 440300.
 */
const area = (code: number, name: string, ...cities: readonly string[]): Required<Place> => ({
  code,
  name,
  children: cities.map((city, at): Place => ({code: code + (at + 1) * 100, name: city})),
});

/** Provinces and cities, by their official codes. */
export const areas = [
  area(110000, '北京市', '北京市'),
  area(310000, '上海市', '上海市'),
  area(330000, '浙江省', '杭州市', '宁波市'),
  area(440000, '广东省', '广州市', '韶关市', '深圳市'),
  area(460000, '海南省', '海口市', '三亚市'),
  area(510000, '四川省', '成都市'),
  area(810000, '香港特别行政区'),
];
