import {usePageInFront} from '@library/core/navigation';
import {useToday} from '@library/core/today';
import {usePagedRows} from '@library/shared/data';
import {useState} from 'react';
import {useLeadChanges} from '../../changes';
import type {Lead} from './api';
import {leadPages, noFilter} from './loadLeads';
import type {Sea} from './seas';

const PAGE_SIZE = 30;

export function useLeads(sea: Sea) {
  const [filter, setFilter] = useState(noFilter);
  const {check} = usePageInFront();
  const [loadPage] = useState(() => leadPages(sea, check));
  const {paging, rows} = usePagedRows<Lead>({
    request: ({page, limit}) => loadPage(filter, {pageNumber: page, pageSize: limit}),
    // At midnight some leads are lost.
    trigger: [filter, useToday()],
    refresh: useLeadChanges(),
    limit: PAGE_SIZE,
  });
  return {filter, setFilter, paging, rows};
}

export type Leads = ReturnType<typeof useLeads>;
