import {call, listOf} from '@library/shared/http';
import {useEffect} from 'react';
import {type CompanyResult, reportApi} from '../../api/report';
import {nameInfoOf, type ReportForm} from '../../report/values';

/** Fills in the company that the page was opened for, if there is one of exactly this name. */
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
    // The user can search for himself.
    lookUp().catch(() => {});
    return () => asking.abort();
  }, [form, customerName]);
}
