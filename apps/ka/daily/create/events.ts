import {saleCoreCollector} from '../../events';

type Submitted = {reportId?: number | string | null; isLocalSale?: boolean; isAgentSale?: boolean};

const source = '新建日报';
const did = (func_type: string) => ({source, func_type, ext_info: {}});

const submits = ({isLocalSale = false, isAgentSale = false}: Submitted) => {
  if (isLocalSale) return '本地业务线提交日报';
  return isAgentSale ? '渠道业务线提交日报' : '提交日报';
};

/** What users do on the page where reports are written. */
export const reportWritingEvents = saleCoreCollector.reporters({
  collectEditorCommand: (key: string) => did(`日报指令_${key}`),
  collectClearContent: did('清空所有内容'),
  collectImportLatest: did('导入上次日报'),
  collectCardDel: (cardType: string) => did(`卡片删除_${cardType}`),
  collectSubmitNewReport: (result: '成功' | '失败', submitted: Submitted) => ({
    source,
    func_type: submits(submitted),
    opt_type: submitted.reportId ? '编辑' : '新建',
    ext_info: result,
  }),
});
