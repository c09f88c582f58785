/*
 * Drives the drawer and the modal through fake time to check what is mounted, drawn and reported
 * during and after their animations. The drawer tests change `visible` by rendering again, as an
 * owning page would, and step the clock to points within or beyond the default slide of 300 ms.
 */
import {act, fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {Drawer, type DrawerProps, Modal, Provider} from 'vantel';

/**
 * Runs inside `act` so that state set by timers is rendered before the next check.
 */
const pass = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));

it('opens again out of its closing slide, and reports only the slides that end', async () => {
  vi.useFakeTimers();
  const ended = vi.fn();
  const drawer = (visible: boolean) => (
    <Provider>
      <Drawer fullScreen visible={visible} onAnimationEnd={ended}>
        <input />
      </Drawer>
    </Provider>
  );
  const {rerender} = render(drawer(true));
  await pass(400);
  // The field is uncontrolled, so the typed text survives only while this same element stays
  // mounted.
  fireEvent.change(screen.getByRole('textbox'), {target: {value: 'typed'}});
  rerender(drawer(false));
  // Halfway through the closing slide. Opening again cuts it off, so no `false` is reported, and
  // the two `true` calls are the first opening and the second.
  await pass(150);
  rerender(drawer(true));
  await pass(400);
  expect(screen.getByDisplayValue('typed')).toBeDefined();
  expect(ended.mock.calls).toEqual([[true], [true]]);

  rerender(drawer(false));
  await pass(400);
  expect(screen.queryByRole('textbox')).toBeNull();
  expect(ended).toHaveBeenLastCalledWith(false);
});

it('reports a press on the mask once it stands open, and leaves closing to its owner', async () => {
  vi.useFakeTimers();
  const pressed = vi.fn();
  const drawer = (visible: boolean) => (
    <Drawer visible={visible} onMaskPress={pressed}>
      <p>content</p>
    </Drawer>
  );
  const {rerender} = render(drawer(true));
  // At 200 of 300 ms the panel is still sliding and a press on the mask goes unreported; at 400 ms
  // it counts.
  await pass(200);
  fireEvent.click(screen.getByTestId('DrawerMask'));
  expect(pressed).not.toHaveBeenCalled();
  await pass(200);
  fireEvent.click(screen.getByTestId('DrawerMask'));
  expect(screen.getByText('content')).toBeDefined();
  rerender(drawer(false));
  fireEvent.click(screen.getByTestId('DrawerMask'));
  expect(pressed).toHaveBeenCalledOnce();
});

it('shows a kept drawer with its text above the one that was opened before it', async () => {
  vi.useFakeTimers();
  const app = (kept: boolean, other: boolean) => {
    const common: DrawerProps = {fullScreen: true, destroyOnClose: false};
    return (
      <Provider>
        <Drawer {...common} visible={kept}>
          <input aria-label="kept" />
        </Drawer>
        <Drawer {...common} visible={other}>
          <input aria-label="other" />
        </Drawer>
      </Provider>
    );
  };
  const {rerender} = render(app(true, false));
  fireEvent.change(screen.getByLabelText('kept'), {target: {value: 'typed'}});
  rerender(app(false, false));
  await pass(400);
  rerender(app(false, true));
  rerender(app(true, true));
  const kept = screen.getByDisplayValue('typed');
  // Describes where `kept` lies relative to `other`. Following means later in the document, which
  // puts it on top when both have the same stacking order.
  const isAbove = screen.getByLabelText('other').compareDocumentPosition(kept);
  expect(isAbove).toBe(Node.DOCUMENT_POSITION_FOLLOWING);
});

it('fades in a modal that is visible from the start', async () => {
  vi.useFakeTimers();
  const ended = vi.fn();
  render(
    <Provider>
      <Modal visible title="notice" onAnimationEnd={ended} />
    </Provider>,
  );
  await pass(600);
  expect(ended.mock.calls).toEqual([[true]]);
  // Computed opacity leaves out that of the ancestors, so a title inside a wrapper still at 0
  // would look visible if only its own element were checked.
  const around = (element: Element | null): Element[] =>
    element ? [element, ...around(element.parentElement)] : [];
  const opacities = around(screen.getByText('notice')).map(element => getComputedStyle(element).opacity);
  expect(opacities).not.toContain('0');
});
