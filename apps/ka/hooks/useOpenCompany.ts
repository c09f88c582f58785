import {useOpenPage, usePageInFront} from '@library/core/navigation';
import {useCallback} from 'react';

/** Opens a company's page, once for several taps. */
export function useOpenCompany() {
  const openPage = useOpenPage('ka');
  const {check} = usePageInFront();
  return useCallback(
    (company_id: number | string) => {
      if (check()) {
        openPage({
          routeName: 'CompanyDetails',
          key: `CompanyDetails-${Date.now()}`,
          params: {company_id},
        });
      }
    },
    [openPage, check],
  );
}
