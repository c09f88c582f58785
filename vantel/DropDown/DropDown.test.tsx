/*
 * Checks the filter bar from the outside: which panel is in the document, and which position,
 * state and key the visibility callback receives. Fake time carries each tap past the slide. The
 * cases cover switching and closing panels, a layer that doesn't exist, titles that come and go
 * while a panel is open, and a bar that goes out of view.
 */
import {act, fireEvent, render, screen} from '@testing-library/react';
import {createRef} from 'react';
import {expect, it, vi} from 'vitest';
import {DropDown, type DropDownHandle, Provider, Tabs, Text} from 'vantel';

/**
 * The 400 ms outlast the item's slide of 300 ms, so a closing panel has left the document before
 * the next check.
 */
const tap = async (text: string) => {
  fireEvent.click(screen.getByText(text));
  await act(() => vi.advanceTimersByTimeAsync(400));
};
const options = [{label: 'Near', value: 'near'}];

it('opens one panel at a time and tells of the first opening and the last closing', async () => {
  vi.useFakeTimers();
  const changed = vi.fn();
  const chosen = vi.fn();
  const bar = createRef<DropDownHandle>();
  const form = createRef<DropDownHandle>();
  render(
    <Provider>
      <DropDown ref={bar} onVisibleChange={changed}>
        {false}
        <DropDown.Item key="place" title="Place" options={options} onChange={chosen} />
        <DropDown.Item ref={form} key="form" title="Form">
          <Text>fields</Text>
        </DropDown.Item>
      </DropDown>
    </Provider>,
  );
  // The `false` child takes up no position, so Place is 0 and Form is 1. Going from Form to Place
  // then replaces one panel with another, which leaves the callback at its single call.
  await tap('Form');
  expect(screen.getByText('fields')).toBeDefined();
  await tap('Place');
  expect(screen.queryByText('fields')).toBeNull();
  expect(changed.mock.calls).toEqual([[1, true, 'form']]);

  // A choice closes the panel through its own item, so the report names Place, although the
  // opening was reported for Form.
  await tap('Near');
  expect(chosen).toHaveBeenCalledWith('near', options[0]);
  expect(screen.queryByText('Near')).toBeNull();
  expect(changed).toHaveBeenLastCalledWith(0, false, 'place');

  await tap('Form');
  act(() => bar.current?.closeDropDown());
  expect(changed).toHaveBeenLastCalledWith(1, false, 'form');
  // Nothing is open by now, yet the handle of the bar still reports, with -1 and no key.
  act(() => bar.current?.closeDropDown());
  expect(changed).toHaveBeenLastCalledWith(-1, false, undefined);

  await tap('Form');
  act(() => form.current?.closeDropDown());
  // Unlike the bar's handle, that of an item does nothing while its panel is closed. The total of
  // seven is one call each for opening Form and closing Place, then three for Form opening,
  // closing and the idle close, and two for the last opening and closing.
  act(() => form.current?.closeDropDown());
  expect(changed).toHaveBeenCalledTimes(7);
  expect(changed).toHaveBeenLastCalledWith(1, false, 'form');
});

it("stays closed without its layer, and draws what isn't one of its titles with a warning", async () => {
  vi.useFakeTimers();
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  render(
    <Provider>
      <DropDown portalRootName="missing">
        <DropDown.Item title="Place" options={options} />
        <Text>foreign</Text>
      </DropDown>
    </Provider>,
  );
  // A foreign child is still drawn in its place; the warning is all that sets it apart.
  expect(screen.getByText('foreign')).toBeDefined();
  expect(log).toHaveBeenCalledWith('DropDown 的子节点只能是 DropDown.Item');
  await tap('Place');
  expect(screen.queryByText('Near')).toBeNull();
});

it('keeps its panel open while other titles come and go, and closes it with its own title', async () => {
  vi.useFakeTimers();
  const changed = vi.fn();
  const bar = (...keys: string[]) => (
    <Provider>
      <DropDown onVisibleChange={changed}>
        {keys.map(key => (
          <DropDown.Item key={key} title={key}>
            <Text>{`${key} fields`}</Text>
          </DropDown.Item>
        ))}
      </DropDown>
    </Provider>
  );
  // The open panel is remembered by key: adding Department moves Form from position 1 to 2 without
  // closing it. Once Form is removed, its key has no position left, so the closing is reported
  // with -1.
  const {rerender} = render(bar('Stage', 'Form'));
  await tap('Form');
  rerender(bar('Stage', 'Department', 'Form'));
  await act(() => vi.advanceTimersByTimeAsync(400));
  expect(screen.getByText('Form fields')).toBeDefined();
  expect(screen.queryByText('Department fields')).toBeNull();
  rerender(bar('Stage', 'Department'));
  expect(changed.mock.calls).toEqual([
    [1, true, 'Form'],
    [-1, false, undefined],
  ]);
  await tap('Stage');
  expect(changed).toHaveBeenLastCalledWith(0, true, 'Stage');
});

it('closes when another tab comes into view', async () => {
  vi.useFakeTimers();
  const page = (
    <DropDown>
      <DropDown.Item title="Place" options={options} />
    </DropDown>
  );
  render(
    <Provider>
      <Tabs
        data={[
          {title: 'Customers', screen: page},
          {title: 'Leads', screen: <Text>no leads</Text>},
        ]}
      />
    </Provider>,
  );
  // The bar reads the `InFront` context and closes its open panel when that turns false, because a
  // panel drawn in a portal isn't hidden along with the bar.
  await tap('Place');
  expect(screen.getByText('Near')).toBeDefined();
  await tap('Leads');
  expect(screen.queryByText('Near')).toBeNull();
});
