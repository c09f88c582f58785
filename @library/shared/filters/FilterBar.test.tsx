/*
 * Drives the whole filter bar in a page that holds its values: a click reaches the panel's form,
 * the form hands its values to the bar, and `onChange` stores them in the page. The steps build on
 * each other, since the second opening starts from the filter that the first one emptied.
 */
import {maskColor$} from '@library/components/FooterBar/mask';
import {fireEvent, render, screen, waitFor} from '@testing-library/react';
import {useState} from 'react';
import {Provider} from 'vantel';
import {expect, it, vi} from 'vitest';
import {FilterBar, type FilterCollections, getFilterInitialValue} from '.';

const collections: FilterCollections<string> = {
  sort: {title: '排序', initialValue: 'new', options: [{value: 'new', label: '最近创建'}]},
  filter: {
    type: 'filter',
    title: '筛选',
    options: [{key: 'source', label: '来源', initialValue: 1, props: {options: [{label: '自有', value: 1}]}}],
  },
};

it('applies what is confirmed, goes back to the start at once, and dims the tabs no longer than it is open', async () => {
  const onChange = vi.fn();
  function Page() {
    const [value, setValue] = useState(() => getFilterInitialValue(collections));
    return (
      <FilterBar
        collections={collections}
        value={value}
        hasCount
        onChange={(values, key) => {
          setValue(values);
          onChange(values, key);
        }}
      />
    );
  }
  const {unmount} = render(
    <Provider>
      <Page />
    </Provider>,
  );
  const open = () => fireEvent.click(screen.getByText('筛选'));
  open();
  fireEvent.click(await screen.findByText('不限'));
  fireEvent.click(screen.getByText('确定'));
  // 不限 empties `source`, which `sanityCheckReducer` then drops. This path runs through the form's
  // submit, so the call is waited for.
  await waitFor(() => expect(onChange.mock.lastCall).toEqual([{sort: 'new', filter: {}}, 'filter']));
  await waitFor(() => expect(maskColor$.value).toBeNull());

  open();
  fireEvent.click(await screen.findByText('重置'));
  // 重置 bypasses the form and hands over the start values directly, so no waiting is needed here.
  expect(onChange.mock.lastCall).toEqual([{sort: 'new', filter: {source: 1}}, 'filter']);

  open();
  // The mask must be seen first, or the check after `unmount` would pass without proving anything.
  await waitFor(() => expect(maskColor$.value).not.toBeNull());
  // Unmounting with the panel still open leaves the hiding of the mask to the effect's cleanup.
  unmount();
  expect(maskColor$.value).toBeNull();
});
