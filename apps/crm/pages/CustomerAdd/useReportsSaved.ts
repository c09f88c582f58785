import {PageContext} from '@library/core/navigation';
import {useContext} from 'react';
import {useSelector} from 'react-redux';
import type {CrmState} from '../../store';

/** The number of reports saved from this page. Reports of other pages don't count: they must not clear this form. */
export function useReportsSaved(): number {
  const page = useContext(PageContext);
  return useSelector(({customerAdd}: CrmState) => (page && customerAdd.saved[page.id]) ?? 0);
}
