/*
 * Checks how a press on a tab and a finger's scroll compete for the active tab.
 */
import {fireEvent, render, screen} from '@testing-library/react';
import {Text} from 'vantel';
import {expect, it} from 'vitest';
import {AnchorTabs} from '.';

it('marks the section in sight for a finger that scrolls away before the pressed one has come', () => {
  const tabs = ['账户', '合同'].map(key => ({key, title: key, render: () => <Text>{`${key}内容`}</Text>}));
  render(<AnchorTabs tabs={tabs} />);
  const last = screen.getByText('合同内容').parentElement as HTMLElement;
  // With 900, the last section isn't passed at scroll position 0, since 900 - 100 > 0, so the
  // first tab must win.
  Object.defineProperty(last, 'offsetTop', {value: 900});
  const chosen = () => screen.getByRole('tab', {selected: true}).textContent;
  fireEvent.click(screen.getByText('合同'));
  expect(chosen()).toBe('合同');

  // Ends the lead that the press has started; without it the scroll below would only prolong that
  // lead and the pressed tab would stay active.
  fireEvent.touchMove(last);
  for (let above: Element | null = last; above; above = above.parentElement)
    fireEvent.scroll(above, {target: {scrollTop: 0}});
  expect(chosen()).toBe('账户');
});
