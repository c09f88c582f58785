import {Clipboard} from '@library/common/nativeServices';
import appEventBus from '@library/core/eventBus';
import {usePageInFront} from '@library/core/navigation';
import {useOneAtATime} from '@library/shared/data';
import {writeDate} from '@library/shared/dates';
import {call} from '@library/shared/http';
import {pageUrl} from '@library/shared/web';
import {useWorkToast} from '@library/shared/ui';
import {Dialog, Toast} from 'vantel';
import {
  type BizLineEntry,
  type CrmRiskCheckResult,
  customerApi,
  type CustomerId,
} from '../../../api/customers';
import type {CollectOperation} from '../../../events';
import {settings} from '../../../settings';

/** The only business line in which a customer's former accounts are checked. */
const AD_LINE = 0;

const openProblems = (company_id: CrmRiskCheckResult['company_id']) =>
  appEventBus.appNavigate({
    appKey: 'ostrel_app',
    routeName: 'OstrelCommonWebViewPage',
    key: String(Date.now()),
    params: {
      title: '问题明细',
      url: pageUrl({
        host: settings.companyDashboard,
        path: '',
        query: {
          v: settings.problemView,
          embed: true,
          name: true,
          creator: true,
          chartDataDownload: true,
          fullscreen: true,
          company_id,
        },
      }),
      withZornCookie: true,
      urlWithTokenSuffix: true,
      useChinaNode: true,
      innerNetwork: true,
    },
  });

async function fetchLink(account: {customer_id: CustomerId; biz_line: number}): Promise<string> {
  const answer = await call(customerApi.getAccountRegisterUrl, account, {quiet: true});
  if (!answer?.url) throw new Error('There is no link');
  return answer.url;
}

type Options = {customerId: CustomerId; collectFuncOperate: CollectOperation; close: () => void};

/** Copies the link with which a customer opens accounts of a business line, after a check of its former accounts. */
export function useRegisterLink({customerId: customer_id, collectFuncOperate, close}: Options) {
  const {check: isPageInFront} = usePageInFront();
  const during = useWorkToast();
  // One at a time for all lines, so that the clipboard gets the link of the first press.
  const [alone] = useOneAtATime((work: () => Promise<void>) => work());

  /**
   * Phones allow writing to the clipboard only during a tap. So it gets a promise at once, which fails if there is to
   * be no link.
   */
  async function copyLink({biz_line, biz_line_name}: BizLineEntry, isAllowed = Promise.resolve(true)) {
    const link = isAllowed.then(isSo => {
      if (!isSo) throw new Error('No account is opened');
      return fetchLink({customer_id, biz_line});
    });
    const isCopied = Clipboard.setString(link).then(
      () => true,
      () => false,
    );
    if (!(await isAllowed)) return;
    collectFuncOperate({func_type: '注册链接点击', ext_info: biz_line_name});
    if (!(await during('复制中,请稍后...', isCopied))) {
      Toast.error('复制失败请重试');
      return;
    }
    Toast.success({content: `${biz_line_name}账户注册链接复制成功`, duration: 1000});
    close();
  }

  function askInSpiteOf({unique_key, company_id}: CrmRiskCheckResult, line: BizLineEntry) {
    const ext_info = {unique_key, company_id, show_time: writeDate(new Date(), 'YYYY-MM-DD HH:mm:ss')};
    const decide = (func_type: string, result: 1 | 2) => {
      // The user's decision counts even if this record of it fails.
      void call(customerApi.accountRiskReport, {unique_key, result}, {quiet: true}).catch(() => {});
      collectFuncOperate({func_type, ext_info});
    };
    Dialog.confirm({
      title: '风险提示',
      content: '开户主体在历史投放中有出现过违规，可能存在风险，请确认是否继续开户',
      operationDirection: 'column',
      operationNodes: [
        {
          text: '明细查看',
          style: 'default',
          onPress() {
            openProblems(company_id);
            collectFuncOperate({func_type: '注册链接点击', ext_info});
          },
        },
        {
          text: '继续开户',
          style: 'cancel',
          onPress() {
            decide('继续开户', 1);
            void alone(() => copyLink(line));
          },
        },
        {text: '取消开户', style: 'confirm', onPress: () => decide('取消开户', 2)},
      ],
    });
  }

  /** Whether the account may be opened at once. Otherwise the user sees an error, or is asked about the risk. */
  async function checkRisk(line: BizLineEntry): Promise<boolean> {
    let result: CrmRiskCheckResult | undefined;
    try {
      const asked = {customer_id, biz_line: line.biz_line, caller_id: 4} as const;
      const answer = call(customerApi.accountRiskCheck, asked, {quiet: true});
      result = await during('开户风险校验中,请稍后...', answer);
    } catch {
      // The missing answer is handled below.
    }
    if (typeof result?.is_reject !== 'boolean') {
      Toast.error('复制失败请重试');
      return false;
    }
    if (!isPageInFront()) {
      Toast.info(`${line.biz_line_name}账户注册链接尚未复制`);
      return false;
    }
    if (!result.is_reject) return true;
    close();
    askInSpiteOf(result, line);
    return false;
  }

  return (line: BizLineEntry) =>
    void alone(() => copyLink(line, line.biz_line === AD_LINE ? checkRisk(line) : undefined));
}
