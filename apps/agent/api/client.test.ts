import {expect, it} from 'vitest';
import {readAnswer} from './client';

it('keeps the digits of long ids, and takes a web page for a refusal in the words of its reader', () => {
  const answer = '{"code":0,"data":{"advId":1770000000000000120,"cost":12.5,"name":"1770000000000000120"}}';
  const id = '1770000000000000120';
  expect(readAnswer(answer, {}, 200)).toEqual({code: 0, data: {advId: id, cost: 12.5, name: id}});
  expect(readAnswer('<html>', {}, 200)).toMatchObject({
    code: 'JSON_PARSE_ERROR',
    msg: expect.stringContaining('JSON'),
  });
  // The status says more than the page.
  expect(readAnswer('<html>', {}, 502)).toBe('<html>');
});
