import {expect, it} from 'vitest';
import {routeNamesOf} from './routeNames';

it('calls pages by their paths in a mini-program', () => {
  expect(routeNamesOf(true).OpportunityDetail).toBe('/pages/OpportunityDetail/index');
  expect(Object.entries(routeNamesOf(false))[0]).toEqual(['OpportunityList', 'OpportunityList']);
});
