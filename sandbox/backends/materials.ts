import type {Backend} from '../backend';
import {materials as all} from '../world/library';

/** The text cut at the word, which is marked. */
const cut = (text: string, word: string) =>
  text
    .split(word)
    .flatMap((piece, at) => [
      ...(at > 0 ? [{text: word, isKeyword: true}] : []),
      ...(piece ? [{text: piece, isKeyword: false}] : []),
    ]);

/** The learning materials. */
export const materials: Backend = {
  name: 'materials',
  roots: ['/prod/materials', '/test/materials'],
  settings: {materialHost: '/prod/materials', materialTestHost: '/test/materials'},
  needs: 'session',
  logsBodies: true,
  // The number of rows stands beside them.
  succeed: answer => ({code: 1, message: 'success', ...(answer as object)}),
  refuse: ({code, message}) => ({code, data: null, message}),
  routes: {
    'POST /container/backend/app/material/v2/list': ({body}) => {
      const {menuCode, keyword = '', page, size} = body;
      const found = all.filter(one => one.menuCode === menuCode && one.title.includes(keyword));
      const data = found.slice((page - 1) * size, page * size).map(({menuCode: _column, ...material}) => ({
        ...material,
        ...(keyword && {highLightTitle: cut(material.title, keyword)}),
      }));
      return {data, total: found.length};
    },
  },
};
