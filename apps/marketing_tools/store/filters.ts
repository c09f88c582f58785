import {keepLatest} from '@library/core/store';
import {call, listOf} from '@library/shared/http';
import {API} from '../api';
import type {Region} from '../cases/filters/config';
import {store} from '.';
import {CantleCaseActions} from './cantleCaseManage';

/** Adds an entry for the whole province before its cities, if it has several. */
function withWhole({children: told, ...region}: Region): Region {
  const children = listOf<Region>(told);
  if (region.value === 'all') {
    return {...region, children: children.length > 0 ? children : [{label: '全国', value: 'all'}]};
  }
  const whole = {label: '全部', value: `${region.value}全部`};
  return {...region, children: children.length === 1 ? children : [whole, ...children]};
}

/** The regions by which cases can be filtered. */
export const initFilterSheet = keepLatest(
  async () => listOf<Region>(await call(API.getRegionList)).map(withWhole),
  regions => store.dispatch(CantleCaseActions.receiveRegions(regions)),
);
