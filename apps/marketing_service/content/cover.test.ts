import {expect, it} from 'vitest';
import type {CoverFields} from '../api/types';
import {getMaterialPoster} from './cover';

const cover = {coverImageFileId: 'f', coverImageUrl: 'cover', coverImageWidth: 640, coverImageHeight: 360};
const courseInfo = {courseCoverUri: 'course'};

it.each<[string, CoverFields, [string, number, number]]>([
  ['an own video', cover, ['cover', 640, 360]],
  ['one without a cover', {previewUrl: 'preview', coverImageUrl: 'no file'}, ['preview', 0, 0]],
  ["the university's", {...cover, uploadType: 2, courseInfo}, ['course', 640, 360]],
  ["the university's without a course", {...cover, uploadType: 2, courseInfo: null}, ['', 640, 360]],
  ['pictures in one', {type: 2, jointImageFileId: 'f', jointImageUrl: 'joint'}, ['joint', 0, 0]],
  ['pictures', {type: 2, basicImageUrls: ['first', 'second'], basicImageWidths: [9]}, ['first', 9, 0]],
  ['no pictures', {type: 2}, ['', 0, 0]],
  ['a live lesson', {type: 3, liveInfo: {liveCoverUri: 'live'}}, ['live', 0, 0]],
  ['a report', {type: 5, trendInsightInfo: {cover: {cover_url: 'report', width: 3}}}, ['report', 3, 0]],
  ['a report without a cover', {type: 4, trendInsightInfo: {}}, ['', 0, 0]],
  ['a premium course', {type: 6, courseInfo}, ['course', 1285, 727]],
  ['another kind', {...cover, type: 9}, ['', 0, 0]],
])('finds the picture of %s', (_what, material, [uri, width, height]) => {
  expect(getMaterialPoster(material)).toEqual({uri, width, height});
});
