import {render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {Gallery} from './Gallery';
import {sections} from './sections';

const drawn = sections.flatMap(({name, isKit, load}) =>
  (isKit ? ([1, 2] as const) : [1 as const]).map(kit => ({name, load, kit})),
);

it.each(drawn)('draws every case of $name with version $kit of the kit', async ({name, load, kit}) => {
  const failed = vi.spyOn(console, 'error');
  render(<Gallery only={name} cases={await load()} kit={kit} />);
  expect(screen.getByTestId(`gallery-${name}`)).toBeDefined();
  expect(failed).not.toHaveBeenCalled();
});
