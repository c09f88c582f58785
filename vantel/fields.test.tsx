import {fireEvent, render, screen} from '@testing-library/react';
import {useState} from 'react';
import {expect, it, vi} from 'vitest';
import {CheckBox, Radio, Search, TextInput} from '.';

const field = () => document.querySelector('input') as HTMLInputElement;
const type = (value: string) => fireEvent.change(field(), {target: {value}});

it.each([
  ['138', '138'],
  ['1381', '138 1'],
  ['1381234', '138 1234'],
  ['138123456789', '138 1234 5678'],
  [13812345678, ''],
])('shows the phone number %o as "%s"', (value, shown) => {
  render(<TextInput keyboardType="phone" value={value as string} />);
  expect(field().value).toBe(shown);
});

it('reports a phone number as digits, on every change and when it is submitted', () => {
  const told = vi.fn();
  render(
    <TextInput
      keyboardType="phone"
      value="138"
      onChange={text => told('change', text)}
      onChangeText={text => told('text', text)}
      onSubmitEditing={({nativeEvent}) => told('submit', nativeEvent.text)}
    />,
  );
  type('138 1234');
  type('\u200B138 1');
  fireEvent.keyDown(field(), {key: 'Enter'});
  expect(told.mock.calls).toEqual([
    ['change', '1381234'],
    ['text', '1381234'],
    ['change', '1381'],
    ['text', '1381'],
    ['submit', '138'],
  ]);
});

it.each([
  // what the field holds after the change, and the number before it
  ['138-1234-5678', '', '13812345678'],
  ['+86 138 1234 5678', '', '13812345678'],
  ['0086（138）1234—5678', '', '13812345678'],
  ['１３８１２３４５６７８', '', '13812345678'],
  ['8613', '', '8613'],
  ['138 1234 5678 9', '', '13812345678'],
  ['1398 1234 5678', '13812345678', '13812345678'],
])('takes "%s" for the phone number that it is', (typed, value, told) => {
  const changed = vi.fn();
  render(<TextInput keyboardType="phone" value={value} onChange={changed} />);
  type(typed);
  expect(changed).toHaveBeenCalledWith(told);
});

it('leaves a word alone while it is composed, whatever the page makes of it', () => {
  function Page() {
    const [name, setName] = useState('');
    return <TextInput value={name} onChange={text => setName(text.replace(/[^\u4e00-\u9fa5]/g, ''))} />;
  }
  render(<Page />);
  const compose = (value: string) => fireEvent.input(field(), {target: {value}, isComposing: true});
  compose('zh');
  expect(field().value).toBe('zh');
  compose('张a');
  fireEvent.compositionEnd(field());
  expect(field().value).toBe('张');
});

it('empties a search also while a word is being composed', () => {
  render(<Search />);
  fireEvent.input(field(), {target: {value: 'hello'}, isComposing: true});
  fireEvent.click(screen.getByLabelText('清除'));
  expect(field().value).toBe('');
});

it('keeps the cursor behind the digit that was typed in the middle of a phone number', () => {
  function Page() {
    const [phone, setPhone] = useState('1381234');
    return <TextInput keyboardType="phone" value={phone} onChange={setPhone} />;
  }
  render(<Page />);
  field().focus();
  fireEvent.input(field(), {target: {value: '1398 1234', selectionStart: 3}});
  expect(field().value).toBe('139 8123 4');
  expect(field().selectionStart).toBe(3);
});

it('lets blanks be typed into a search whose page keeps the bare text, and forgets a word that the page clears', () => {
  const submitted = vi.fn();
  function Page() {
    const [word, setWord] = useState('');
    return (
      <Search
        value={word}
        onChange={setWord}
        onSubmit={text => {
          submitted(text);
          setWord('');
        }}
      />
    );
  }
  render(<Page />);
  for (const text of ['Zhang', 'Zhang ', 'Zhang S']) {
    type(text);
    expect(field().value).toBe(text);
  }
  fireEvent.keyDown(field(), {key: 'Enter'});
  expect(field().value).toBe('');
  fireEvent.keyDown(field(), {key: 'Enter'});
  type('Zhang ');
  fireEvent.keyDown(field(), {key: 'Enter'});
  expect(submitted.mock.calls).toEqual([['Zhang S'], [''], ['Zhang']]);
});

it('offers to clear a word that the page has put into the search', () => {
  const {rerender} = render(<Search value="" />);
  expect(screen.queryByLabelText('清除')).toBeNull();
  rerender(<Search value="面馆" />);
  expect(screen.getByLabelText('清除')).toBeDefined();
});

it.each([
  // mode, with a value: at the start, after a blur; typed without a value: at once, after a blur
  ['always', [true, true, true, true]],
  ['while-editing', [false, false, true, true]],
  ['never', [false, false, false, false]],
])('offers to clear a search %s', (clearButtonMode, expected) => {
  const offers = () => screen.queryByLabelText('清除') !== null;
  const seen: boolean[] = [];
  const {unmount} = render(<Search value="面馆" clearButtonMode={clearButtonMode} />);
  seen.push(offers());
  fireEvent.blur(field());
  seen.push(offers());
  unmount();
  render(<Search clearButtonMode={clearButtonMode} />);
  type('面');
  seen.push(offers());
  fireEvent.blur(field());
  seen.push(offers());
  expect(seen).toEqual(expected);
});

const data = [
  {label: '一', value: 1},
  {label: '二', value: 2},
  {label: '三', value: 3},
  {label: '四', value: 4, disabled: true},
];

it('reports each press on a radio row, the chosen one too, and none on a disabled one', () => {
  const chosen = vi.fn();
  render(<Radio data={data} value={2} onChange={chosen} />);
  for (const label of ['二', '四', '一']) fireEvent.click(screen.getByText(label));
  expect(chosen.mock.calls).toEqual([
    [2, data[1]],
    [1, data[0]],
  ]);
});

it.each([
  [[1, 3], '二', [[1, 3, 2], data.slice(0, 3), 2]],
  [[3, 1], '三', [[1], [data[0]], 3]],
  [[1], '四', undefined],
  ['', '一', undefined],
])('with %o ticked, a press on %s reports %o', (value, label, report) => {
  const changed = vi.fn();
  render(<CheckBox data={data} value={value as number[]} onChange={changed} />);
  fireEvent.click(screen.getByText(label));
  expect(changed.mock.calls[0]).toEqual(report);
});
