import {render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {Gallery} from './Gallery';
import {sections} from './sections';

it.each(sections.map(({name}) => name))('draws every case of %s', name => {
  const failed = vi.spyOn(console, 'error');
  render(<Gallery only={name} />);
  expect(screen.getByTestId(`gallery-${name}`)).toBeDefined();
  expect(failed).not.toHaveBeenCalled();
});
