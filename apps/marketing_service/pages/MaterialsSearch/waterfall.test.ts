import {expect, it} from 'vitest';
import type {LearningMaterial} from '../../api';
import {learningMaterial} from '../../material.sample';
import {placeInColumns, posterHeight, titleLines} from './waterfall';

it.each<[string, Partial<LearningMaterial>, number]>([
  ['a wide cover', {coverImageWidth: 640, coverImageHeight: 360}, 112.5],
  ['a live lesson', {type: 3, coverImageWidth: 640, coverImageHeight: 360}, 112.5],
  ['a cover that would fill the screen', {coverImageWidth: 100, coverImageHeight: 900}, 330],
  ['a cover of unknown size', {}, 330],
  ['a premium course without sizes', {type: 6}, (200 * 727) / 1285],
])('knows the height of %s', (_what, fields, height) => {
  expect(posterHeight(learningMaterial(fields), 200)).toBeCloseTo(height);
});

it('gives titles of more than 13 characters a second line', () => {
  const titles = ['一二三四五六七八九十一二三', '一二三四五六七八九十一二三四', undefined];
  expect(titles.map(title => titleLines({id: 1, title}))).toEqual([1, 2, 1]);
});

it('puts each item below the shorter column', () => {
  const {placed, height} = placeInColumns([100, 40, 40, 40, 10], item => item);
  expect(placed.map(({column, top}) => [column, top])).toEqual([
    [0, 0],
    [1, 0],
    [1, 40],
    [1, 80],
    [0, 100],
  ]);
  expect(height).toBe(120);
});
