/*
 * Draws small forms, changes, blurs and taps their inputs, and then reads both the screen and the
 * form model. Values come from createForm, pass through a Field into an input or a row, and return
 * through its onChange; the rules given to a Field are run by check or firstFault, or after a
 * blur. The number tests follow a typed text through NumberInput to the number that it tells.
 */
import {act, fireEvent, render, screen} from '@testing-library/react';
import {useState} from 'react';
import {Provider} from 'vantel';
import {expect, it, vi} from 'vitest';
import {
  ChoiceRow,
  createForm,
  Field,
  firstFault,
  type FormModel,
  formatNumber,
  NumberInput,
  RadioRow,
  required,
  type Rule,
  TextRow,
} from '.';

type Contact = {name: string; phone: string};

/**
 * Hands neither onBlur nor fault on, so with this input faults only come to light through check or
 * firstFault.
 */
const Input = ({
  form,
  name,
  rules,
}: {
  form: FormModel<Contact>;
  name: keyof Contact;
  rules: Rule<string>[];
}) => (
  <Field form={form} name={name} rules={rules}>
    {({value, onChange}) => (
      <input aria-label={name} value={value} onChange={event => onChange(event.target.value)} />
    )}
  </Field>
);

it('tells the first fault on the screen, whatever came or answered first', async () => {
  // The second form is handed to firstFault before the first, though it stands lower on the page.
  // A search in the order of the arguments would find its empty name.
  const [first, second] = [createForm({name: '', phone: '1'}), createForm({name: '', phone: ''})];
  const inUse = async () => '号码已被使用';
  const page = (hasPhone: boolean) => (
    <>
      {hasPhone && <Input form={first} name="phone" rules={[inUse]} />}
      <Input form={first} name="name" rules={[required('请填写姓名')]} />
      <Input form={second} name="name" rules={[required('请填写第二个姓名')]} />
    </>
  );
  // The phone input joins last, although it stands on top. If faults went by the order in which
  // fields came, the name's would win.
  const {rerender} = render(page(false));
  rerender(page(true));
  await act(async () =>
    expect(await firstFault(second, first)).toEqual({name: 'phone', message: '号码已被使用'}),
  );
  // Without its input the phone's rule no longer counts, though the form still holds its value.
  rerender(page(false));
  await act(async () => expect((await firstFault(second, first))?.message).toBe('请填写姓名'));
});

it('judges the present value, and not as good if nobody can tell', async () => {
  const form = createForm({name: '', phone: '1'});
  // A promise runs its executor as it is made, so answer is already the resolver before the rule
  // is first asked.
  let answer = (_verdict: string) => {};
  const ask = vi
    .fn()
    .mockReturnValueOnce(new Promise<string>(done => (answer = done)))
    .mockRejectedValue(new Error('offline'));
  render(<Input form={form} name="phone" rules={[ask]} />);
  // Not awaited yet, because it can't end while the first question is open, and the value has to
  // change meanwhile.
  const checked = form.check();
  fireEvent.change(screen.getByLabelText('phone'), {target: {value: '12'}});
  // This verdict is about 1, while the form holds 12 by now. It is put aside and the rule is asked
  // again, which fails and counts as a fault.
  await act(async () => answer('空号'));
  expect(ask).toHaveBeenLastCalledWith('12', form.values());
  expect((await checked).faults).toEqual([{name: 'phone', message: '校验失败，请重试'}]);
});

it('shows what is wrong only after the tap that has ended the typing: it moves the rows below', async () => {
  vi.useFakeTimers();
  render(
    <Field form={createForm({name: '', phone: ''})} name="phone" rules={[required('请填写手机号')]}>
      {({fault, onBlur}) => (
        <>
          <input aria-label="phone" onBlur={onBlur} />
          {fault}
        </>
      )}
    </Field>,
  );
  fireEvent.blur(screen.getByLabelText('phone'));
  // The fault is still held back 200 ms after the blur and is there at 400 ms, so the delay lies
  // between the two.
  await act(() => vi.advanceTimersByTimeAsync(200));
  expect(screen.queryByText('请填写手机号')).toBeNull();
  await act(() => vi.advanceTimersByTimeAsync(200));
  screen.getByText('请填写手机号');
});

it('draws only the field that is typed in', () => {
  const form = createForm({name: '', phone: ''});
  const drawn = vi.fn();
  render(
    <>
      <Input form={form} name="name" rules={[]} />
      <Field form={form} name="phone">
        {() => {
          drawn();
          return null;
        }}
      </Field>
    </>,
  );
  fireEvent.change(screen.getByLabelText('name'), {target: {value: '王'}});
  expect(form.get('name')).toBe('王');
  // The one call is the first drawing; a second would mean that the name's change reached the
  // phone's Field.
  expect(drawn).toHaveBeenCalledOnce();
});

// Spare decimals are cut and not rounded: 1234.56789 with 2 gives 1,234.56. No zeros are filled in
// either.
it.each([
  [12345.678912, 4, '12,345.6789'],
  [1234.5, 4, '1,234.5'],
  [0.00001, 4, '0'],
  [1234.56789, 2, '1,234.56'],
])('writes %s with %s decimals', (value, decimals, text) => expect(formatNumber(value, decimals)).toBe(text));

it('lets an amount be typed digit by digit, as nothing is lost on the way', () => {
  const told = vi.fn();
  // Each typed text goes out as a number and comes back as the value. A field that drew only that
  // number would turn 0. into 0, and 0.05 could not be typed.
  function Budget() {
    const [value, setValue] = useState<number>();
    return (
      <NumberInput
        accessibilityLabel="预算"
        max={100000}
        value={value}
        onChange={next => {
          told(next);
          setValue(next);
        }}
      />
    );
  }
  render(<Budget />);
  const field = screen.getByLabelText<HTMLInputElement>('预算');
  const type = (text: string) => fireEvent.change(field, {target: {value: text}});
  fireEvent.focus(field);
  // Each text replaces the whole content. The last one is above the max of 100000, so the field
  // stays at 1,234.5.
  const shown = ['0', '0.', '0.0', '0.05', '', '1234', '1,234.', '1,234.5', '1,234,567'].map(text => {
    type(text);
    return field.value;
  });
  expect(shown).toEqual(['0', '0.', '0.0', '0.05', '', '1,234', '1,234.', '1,234.5', '1,234.5']);
  expect(told).toHaveBeenLastCalledWith(1234.5);
  // Another first digit in place of the old one.
  type('1000');
  type(',000');
  expect(field.value).toBe(',000');
  type('0.00009');
  expect(field.value).toBe('0.0000');
  type('300.12349');
  expect(told).toHaveBeenLastCalledWith(300.1234);
  // A lone 0 has to be allowed while typing, since 0.05 begins with it, but it is emptied on
  // leaving the field.
  type('0');
  fireEvent.blur(field);
  expect(field.value).toBe('');
  // A Chinese keyboard's point and wide digits, an amount that is pasted with its sign, and one below zero.
  const written = ['1。5', '１５．５', '¥1,234.50', '￥20', '-5'].map(
    text => (type(text), told.mock.lastCall),
  );
  expect(written).toEqual([[1.5], [15.5], [1234.5], [20], [5]]);
  expect(field.inputMode).toBe('decimal');
});

it('holds the values of a form in rows, and tells there what is wrong', async () => {
  const form = createForm({
    name: '',
    way: undefined as number | undefined,
    lines: [2, 1] as readonly number[],
  });
  const options = ['上门', '电话'].map((label, at) => ({label, value: at + 1}));
  const nameRules = [required('请填写姓名')];
  render(
    <Provider>
      <Field form={form} name="name" rules={nameRules}>
        {field => <TextRow label="姓名" {...field} />}
      </Field>
      <Field form={form} name="way">
        {field => <ChoiceRow canClear label="方式" options={options} {...field} />}
      </Field>
      <Field form={form} name="lines">
        {field => <ChoiceRow multiple label="业务线" options={options} {...field} />}
      </Field>
    </Provider>,
  );
  await act(async () => void (await form.check()));
  screen.getByText('请填写姓名');
  const name = screen.getByLabelText('姓名');
  // A phone would make another word of it.
  expect([name.getAttribute('autocorrect'), name.getAttribute('autocapitalize')]).toEqual(['off', 'none']);
  fireEvent.change(name, {target: {value: '王芳'}});
  // The labels follow the order of the value, [2, 1], and not that of the options.
  screen.getByText('电话,上门');

  const choose = async () => {
    fireEvent.click(screen.getByRole('button', {name: /方式/}));
    fireEvent.click(await screen.findByRole('radio', {name: '电话'}));
  };
  await choose();
  expect(form.values()).toEqual({name: '王芳', way: 2, lines: [2, 1]});
  // Tapping the chosen option again clears it, as canClear is set.
  await choose();
  expect(form.get('way')).toBeUndefined();
});

it('tells of another choice only, and takes nothing away whose options cannot be seen', async () => {
  const options = ['否', '是'].map((label, value) => ({label, value}));
  const onChange = vi.fn();
  const lines = {multiple: true, label: '业务线', value: [1], onChange} as const;
  const page = (known: typeof options) => (
    <Provider>
      <RadioRow label="保护推广链接" options={options} value={1} onChange={onChange} />
      <ChoiceRow {...lines} options={known} sheet={{load: {isLoading: false, hasFailed: true}}} />
    </Provider>
  );
  const {rerender} = render(page([]));
  fireEvent.click(screen.getByRole('radio', {name: '是'}));
  // Without options the sheet can't show the chosen 1. Confirming it must not tell of an empty
  // choice, which would wipe the value.
  fireEvent.click(screen.getByRole('button', {name: /业务线/}));
  fireEvent.click(await screen.findByText('确认'));
  expect(onChange).not.toHaveBeenCalled();
  rerender(page(options));
  // The sheet is still open. Now 1 has an option, so both are told.
  fireEvent.click(screen.getByText('确认'));
  expect(onChange).toHaveBeenCalledExactlyOnceWith([1], [options[1]]);
});
