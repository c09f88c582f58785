import {expect, it} from 'vitest';
import {parseSuggestions} from './parseSuggestions';

const plain = (text: string) => ({text, isKeyword: false});
const marked = (text: string) => ({text, isKeyword: true});

it.each([
  ['<em>晨光</em>美妆', [marked('晨光'), plain('美妆')]],
  ['新<EM>晨光</EM>老<em>晨光</em>', [plain('新'), marked('晨光'), plain('老'), marked('晨光')]],
  ['晨光', [plain('晨光')]],
  ['晨<em>光', [plain('晨光')]],
])('cuts %s at its marks', (text, data) => {
  const suggestOptionText = data.map(piece => piece.text).join('');
  expect(parseSuggestions('晨光', [text])).toEqual([{keyword: '晨光', suggestOptionText, data}]);
});

it('suggests nothing without a text, or after an answer that it does not know', () => {
  expect(parseSuggestions('', ['晨光'])).toEqual([]);
  for (const answer of [null, '晨光', [{text: '晨光'}]]) expect(parseSuggestions('晨', answer)).toEqual([]);
});
