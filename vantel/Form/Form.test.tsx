/*
 * Tests the form through the DOM, with fake timers that `pass` moves on, letting pending checks
 * finish as well. `Sample` draws a form with one required field and hands its instance to the
 * variable `form`, so that a test can submit or reset from outside. Two tables call `faultOf` and
 * `sameContent` directly, without drawing.
 */
import {act, fireEvent, render, screen} from '@testing-library/react';
import {memo, useEffect, useState} from 'react';
import {Text} from 'react-native';
import {afterEach, beforeEach, expect, it, vi} from 'vitest';
import {CheckBox, Form, type FormInstance, type FormProps, TextInput} from '..';
import {sameContent} from '../core/sameContent';
import {faultOf} from './rules';

const required = {required: {value: true, message: '请完善必填选项'}};
const fault = () => screen.queryByText('请完善必填选项');
/**
 * A bound control gets its field's name as id. Looking it up by id also works for names with dots,
 * which a CSS selector would read as classes. The result is null if the field isn't drawn, despite
 * the cast.
 */
const field = (name: string) => document.getElementById(name) as HTMLInputElement;
const type = (name: string, value: string) => fireEvent.change(field(name), {target: {value}});
/** Checks take a moment; the start is told after 200 ms. */
const pass = (time = 0) => act(() => vi.advanceTimersByTimeAsync(time));

// Must come before the drawing, since a field sets the timer for its start right after it.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

let form: FormInstance;
function Sample({children, ...props}: FormProps) {
  const own = Form.useForm();
  // `render` flushes effects before it returns, so a test can use `form` in its next line.
  useEffect(() => {
    form = own;
  }, [own]);
  return (
    <Form form={own} {...props}>
      <Form.Field name="company" label="公司" rules={required}>
        <TextInput />
      </Form.Field>
      {children}
    </Form>
  );
}

// `false` and `0` count as filled in, while an empty list doesn't. An empty text has no fault by a
// length or pattern, even by `/x/`, which it doesn't match. Limits are exceeded by 3 characters
// against 2 and by 7 against 5. A `validate` function may be asynchronous, and gives true or the
// text of the fault.
it.each([
  ['', required, '请完善必填选项'],
  [[], required, '请完善必填选项'],
  [false, required, undefined],
  [0, {required: '必填'}, undefined],
  ['', {maxLength: 1, pattern: /x/}, undefined],
  ['abc', {maxLength: {value: 2, message: '太长'}}, '太长'],
  ['1380', {pattern: {value: /^\d{11}$/g, message: '手机号有误'}}, '手机号有误'],
  [7, {max: {value: 5, message: '太大'}}, '太大'],
  ['a', {validate: async (text: string) => text === 'b' || '已被占用'}, '已被占用'],
  ['a', {validate: () => true}, undefined],
])('finds in %o by %o the fault %s', async (value, rules, expected) => {
  expect(await faultOf(value, rules)).toBe(expected);
});

it('shows a fault as soon as a field is cleared, and submits only when all is well', async () => {
  const onFinish = vi.fn();
  const onFinishFailed = vi.fn();
  render(<Sample onFinish={onFinish} onFinishFailed={onFinishFailed} />);
  // An empty start isn't told to the control, so it isn't checked either.
  expect(fault()).toBeNull();
  type('company', '晨');
  type('company', '');
  await pass();
  expect(fault()).not.toBeNull();

  // Not awaited: the checks are left to finish in `pass`.
  void form.submit();
  await pass();
  expect([onFinish.mock.calls.length, onFinishFailed.mock.calls.length]).toEqual([0, 1]);

  type('company', '晨光面馆');
  await pass();
  expect(fault()).toBeNull();
  // The second call gets the promise of the first, which is still checking, so `onFinish` is
  // called once.
  void form.submit();
  void form.submit();
  await pass();
  expect(onFinish.mock.calls).toEqual([[{company: '晨光面馆'}]]);
});

it('shows no fault before the first submit if told so, not by its start either', async () => {
  render(
    <Sample validateAfterSubmitted>
      <Form.Field name="phone" initialValue="1" rules={{minLength: {value: 11, message: '手机号有误'}}}>
        <TextInput />
      </Form.Field>
    </Sample>,
  );
  type('company', '晨');
  type('company', '');
  fireEvent.blur(field('company'));
  // 300 ms is past the 200 ms at which a start is told, so the start "1", shorter than 11, has had
  // its chance to show a fault.
  await pass(300);
  expect([fault(), screen.queryByText('手机号有误')]).toEqual([null, null]);
  // The submit checks all registered fields, also `phone`, which was never touched.
  void form.submit();
  await pass();
  expect(fault()).not.toBeNull();
  expect(screen.queryByText('手机号有误')).not.toBeNull();
});

it('tells a control its start once, and keeps what is chosen through redraws by a page that writes its start anew', async () => {
  const told = vi.fn();
  function Page() {
    const [, redraw] = useState(0);
    return (
      <Form>
        <Form.Field name="tags" initialValue={[1]}>
          <CheckBox
            data={[
              {label: '一', value: 1},
              {label: '二', value: 2},
            ]}
            onChange={values => {
              told(values);
              redraw(count => count + 1);
            }}
          />
        </Form.Field>
      </Form>
    );
  }
  render(<Page />);
  await pass(1000);
  fireEvent.click(screen.getByText('二'));
  await pass(1000);
  // `[1]` is told after 200 ms, `[1, 2]` by the click. Each report redraws the page with a new
  // `[1]`; if that restarted the field, the 1000 ms would suffice for further notices, and the
  // second choice would be lost.
  expect(told.mock.calls).toEqual([[[1]], [[1, 2]]]);
  expect(document.querySelectorAll('[aria-checked=true]')).toHaveLength(2);
});

it('tells no start that the user has already changed, nor one of a field that is gone', async () => {
  const told = vi.fn();
  const page = (isShown: boolean) => (
    <Form>
      <Form.Field name="name" initialValue="旧">
        <TextInput onChange={told} />
      </Form.Field>
      {isShown && (
        <Form.Field name="gone" initialValue="旧">
          <TextInput onChange={told} />
        </Form.Field>
      )}
    </Form>
  );
  const {rerender} = render(page(true));
  // Falls within the 200 ms: when the timer fires, the value is no longer the one it was set for,
  // and nothing is told.
  type('name', '新');
  // Taking the field away clears its timer.
  rerender(page(false));
  await pass(1000);
  expect(told.mock.calls).toEqual([['新']]);
});

it('starts again from the values of a reset, and from another start', async () => {
  const {rerender} = render(<Sample initialValues={{company: '晨光'}} />);
  type('company', '面馆');
  // Equal content in a new object is no new start, so the typed text stays.
  rerender(<Sample initialValues={{company: '晨光'}} />);
  expect(field('company').value).toBe('面馆');
  act(() => form.reset({company: '书店'}));
  expect(field('company').value).toBe('书店');
  // Without values, the field goes back to the form's initial ones, not to those of the previous
  // reset.
  act(() => form.reset());
  expect(field('company').value).toBe('晨光');
  rerender(<Sample initialValues={{company: '药房'}} />);
  // The new start must reach both the screen and the form's values.
  expect([field('company').value, form.getValues()]).toEqual(['药房', {company: '药房'}]);
});

it('leaves a field in use while its page makes a start of what is typed', () => {
  function Page() {
    const [draft, setDraft] = useState({company: '晨'});
    return (
      <Form initialValues={draft}>
        <Form.Field name="company">
          <TextInput onChange={company => setDraft({company})} />
        </Form.Field>
      </Form>
    );
  }
  render(<Page />);
  // Holds the element itself: a restarted field would draw a new input, and the user would lose
  // the focus while typing.
  const used = field('company');
  type('company', '晨光');
  // The form stores the text before it calls `onChange`. When the page passes "晨光" back as the
  // start, the field already holds it and doesn't restart.
  expect([field('company') === used, used.value]).toEqual([true, '晨光']);
});

it('nests values and faults along the dots of a name, and gives a function the form', async () => {
  render(
    <Sample initialValues={{certificate: {number: '12'}}}>
      <Form.Field name="certificate.number" rules={required}>
        {({watch}) => watch('company') === '晨光' && <TextInput />}
      </Form.Field>
    </Sample>,
  );
  // The company isn't "晨光" yet, so the function gives false and the whole field is left out.
  expect(field('certificate.number')).toBeNull();
  type('company', '晨光');
  expect(field('certificate.number').value).toBe('12');
  type('certificate.number', '');
  await pass();
  expect(fault()).not.toBeNull();
  // No submit has happened, so the change alone wouldn't be checked; `setValue` checks it because
  // the field has a fault.
  act(() => form.setValue('certificate.number', '34'));
  await pass();
  expect(fault()).toBeNull();
  expect(form.getValues()).toEqual({company: '晨光', certificate: {number: '34'}});
});

it('draws a page anew with the values it watches, behind a pure wrapper too', () => {
  // `memo` skips a drawing if the props are equal. As the page watches a value, the form is a new
  // object after each change, which gets it past that check; `title` stays the same.
  const Page = Form.createForm(
    memo(({form: own, title}: {form: FormInstance; title: string}) => (
      <Form form={own}>
        <Text>{`${title} ${own.watch('company')}`}</Text>
        <Form.Field name="company">
          <TextInput />
        </Form.Field>
      </Form>
    )),
  );
  render(<Page title="公司" />);
  type('company', '晨光');
  expect(screen.getByText('公司 晨光')).toBeDefined();
});

it('lets help and status stand in for the fault', async () => {
  render(
    <Form>
      <Form.Field
        name="line"
        rules={required}
        help="业务线数据请求中..."
        validateStatus="validating"
        extra=""
      >
        <TextInput />
      </Form.Field>
    </Form>,
  );
  type('line', 'a');
  type('line', '');
  await pass();
  // The cleared field does have a fault, but `help` takes the place of its text.
  expect(fault()).toBeNull();
  expect(screen.getByText('业务线数据请求中...')).toBeDefined();
});

// The order in a list counts, and so do the names of keys whose values are undefined. Dates are
// compared by their time, an empty list differs from an empty record, and NaN equals itself.
it.each([
  [[1, {a: [2]}], [1, {a: [2]}], true],
  [[1, 2], [2, 1], false],
  [{a: undefined}, {b: undefined}, false],
  [new Date(5), new Date(5), true],
  [new Date(5), new Date(6), false],
  [[], {}, false],
  [Number.NaN, Number.NaN, true],
])('compares %o with %o by content: %s', (one, other, expected) => {
  expect(sameContent(one, other)).toBe(expected);
});
