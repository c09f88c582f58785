import {call, listOf} from '@library/shared/http';
import {useEffect} from 'react';
import {type CompanyResult, reportApi} from '../../api/report';
import {nameInfoOf, type ReportForm} from '../../report/values';

/** Fills in the company for which the page was opened, if one has exactly this name. */
export function useNameLookup(form: ReportForm, customerName: string | undefined) {
  useEffect(() => {
    if (!customerName) return;
    const asking = new AbortController();
    const lookUp = async () => {
      const options = {quiet: true, signal: asking.signal};
      const answer = await call(reportApi.orvaneSuggest, {customer_name: customerName}, options);
      const [company] = listOf<CompanyResult>(answer?.items);
      const isChosen = form.get('customer_name_info') !== undefined;
      if (company?.company_name !== customerName || isChosen || asking.signal.aborted) return;
      form.preset({customer_name_info: nameInfoOf(company)});
    };
    // After a failure the user can still search for the company.
    lookUp().catch(() => {});
    return () => asking.abort();
  }, [form, customerName]);
}
