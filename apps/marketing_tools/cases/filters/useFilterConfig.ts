import {useEffect, useMemo, useState} from 'react';
import {useSelector} from 'react-redux';
import type {ToolkitState} from '../../store';
import {initFilterSheet} from '../../store/filters';
import {initialFilterConfig} from './config';

/** The filters of one page, which begin anew with it. The regions are shared by the whole app. */
export function useFilterConfig() {
  const regions = useSelector((state: ToolkitState) => state.cantleCaseManage.regions);
  const [chosen, updateFilterConfig] = useState(initialFilterConfig);
  // If the regions can't be loaded now, their sheet asks for them again.
  useEffect(() => void initFilterSheet().catch(() => {}), []);
  const filterConfig = useMemo(
    () => ({...chosen, city: {...chosen.city, source: regions}}),
    [chosen, regions],
  );
  return {filterConfig, updateFilterConfig};
}
