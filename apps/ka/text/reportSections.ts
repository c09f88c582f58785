/** The sections of a daily report. */
export const SECTION = {SUMMARY: 1, PLAN: 2, PROBLEM: 3} as const;

export const PROBLEM_TIP = '若需Leader协助，请点击反馈';

export type ReportSection = {
  readonly key: (typeof SECTION)[keyof typeof SECTION];
  readonly label: string;
  /** Beside the label. */
  readonly extra?: string;
  readonly placeholder?: string;
  /** Options for the section's editor. */
  readonly editorProps: {
    readonly checkExtraNode: boolean;
    readonly onlyCard: boolean;
    readonly initialHeight: number;
    readonly pasteAsPlainText: boolean;
  };
};

const written = {checkExtraNode: true, onlyCard: false, initialHeight: 100, pasteAsPlainText: true};

/** Agent salespeople have no data to add. */
export const DAILY_REPORT_SEGMENT = ({isAgentSale = false} = {}): readonly ReportSection[] => [
  {
    key: SECTION.SUMMARY,
    label: '工作总结',
    placeholder: isAgentSale ? '请填写工作总结' : '请填写工作总结或点击「添加数据」快速关联',
    editorProps: {...written, initialHeight: 300},
  },
  {key: SECTION.PLAN, label: '工作计划', placeholder: '请填写工作计划', editorProps: written},
  {
    key: SECTION.PROBLEM,
    label: '问题反馈',
    extra: PROBLEM_TIP,
    editorProps: {...written, checkExtraNode: false, onlyCard: true},
  },
];
