import {PageContext} from '@library/core/navigation';
import {useContext} from 'react';
import {useSelector} from 'react-redux';
import type {CrmState} from '../../store';

/** How many reports have been saved from this page. Another one's report leaves what was typed here. */
export function useReportsSaved(): number {
  const page = useContext(PageContext);
  return useSelector(({customerAdd}: CrmState) => (page && customerAdd.saved[page.id]) ?? 0);
}
