import {VeskCollector} from '@library/common/analytics';
import {PageContext, useAppPages, useNav, useOnceInFront, usePageInFront} from '@library/core/navigation';
import {useOneAtATime} from '@library/shared/data';
import {firstFault} from '@library/shared/forms';
import {BackendFailure} from '@library/shared/http';
import {useContext} from 'react';
import {Keyboard} from 'react-native';
import {Dialog, Toast} from 'vantel';
import {useSubmitNotice} from '../../components/useSubmitNotice';
import type {CollectOperation} from '../../events';
import {checkDuplicateAndConflict, type Report, useSendReport} from '../../report/checks';
import {formatRelationGroupValue, reportBody, type Reported} from '../../report/conversions';
import {reportCustomerFailed, reportCustomerSuccess, submitBtnClick} from '../../report/events';
import {phoneFault} from '../../report/phone';
import {CUSTOMER_NAME_EDIT_MAP, type ReportForm, type ReportValues} from '../../report/values';

/** The relation group, with the name and type that the report now has for its customer. */
function groupOf({relationGroupValue}: ReportValues, customer_name: string, customer_type_name: string) {
  const group = formatRelationGroupValue(relationGroupValue);
  if (!group) return {};
  return {
    ...group,
    relation_customer_infos: group.relation_customer_infos?.map(customer =>
      customer.isCurrent ? {...customer, customer_name, customer_type_name} : customer,
    ),
  };
}

type Submitted = {
  form: ReportForm;
  reported: Reported;
  customerTypeName: string;
  collectFuncOperate: CollectOperation;
  /** Called after the checks, and the save if they found nothing. The store has the result. */
  onEnded: () => void;
};

/** Checks the form and the contact's phone number, then sends the report. */
export function useReportSubmit({form, reported, customerTypeName, collectFuncOperate, onEnded}: Submitted) {
  const {currentName} = useNav();
  const {check: isInFront} = usePageInFront();
  const onceInFront = useOnceInFront();
  const page = useContext(PageContext);
  const pages = useAppPages();
  // The page from which the form was opened. Ids are compared because several pages may have the same name.
  const _from = pages[pages.findIndex(({id}) => id === page?.id) - 1]?.routeName;
  const showNotice = useSubmitNotice();
  const sendReport = useSendReport();

  async function send(values: ReportValues) {
    const body = reportBody(values, reported);
    const fault = await phoneFault(values.contact_mobile ?? '', body.customer_name);
    if (fault) {
      if (!isInFront()) Toast.show(`${body.customer_name}：尚未报备，${fault}`);
      return onceInFront(() => void Dialog.alert({content: fault}));
    }

    const _editType = CUSTOMER_NAME_EDIT_MAP[values.customer_name_info?._editType ?? 'orvane'];
    const group = groupOf(values, body.customer_name, customerTypeName);
    const report: Report = {...body, ...group, _from, _editType, _page: page?.id};
    try {
      const {status} = await checkDuplicateAndConflict(sendReport, report);
      // Who has left the form never gets to the result's page.
      if (!isInFront()) {
        Toast.show(`${body.customer_name}：${status === 'success' ? '报备通过' : '报备未通过，请重新提交'}`);
      }
      if (status === 'success') {
        const success = reportCustomerSuccess(_editType);
        collectFuncOperate(success);
        VeskCollector.collectEvent('func_operation', {params: {source: currentName, ...success}});
      } else collectFuncOperate(reportCustomerFailed(status));
    } catch (error) {
      if (!(error instanceof BackendFailure)) throw error;
      return collectFuncOperate(reportCustomerFailed('校验接口报错'));
    }
    onEnded();
  }

  const [submit] = useOneAtATime(
    async () => {
      collectFuncOperate(submitBtnClick());
      Keyboard.dismiss();
      const fault = await firstFault(form);
      if (fault) return void Toast.info({content: fault.message, duration: 1500});
      await showNotice(() => send(form.values()));
    },
    {sendsPage: true},
  );
  return submit;
}
