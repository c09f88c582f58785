import {useEffect, useState} from 'react';
import {initFilterSheet} from '../../store/filters';
import {initialFilterConfig} from './config';

/** The filters of one page, which begin anew with it. */
export function useFilterConfig() {
  const [filterConfig, updateFilterConfig] = useState(initialFilterConfig);
  // If the regions can't be loaded now, their sheet asks for them again.
  useEffect(() => void initFilterSheet().catch(() => {}), []);
  return {filterConfig, updateFilterConfig};
}
