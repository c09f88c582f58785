import {Clipboard} from '@library/common/nativeServices';
import {isFromNothing} from '@library/shared/format';
import {isoDay} from 'vantel/inner';
import type {AccountDiagnoseResult, AdvDataRow, PlanDiagnoseResult} from '../../../api/diagnosis';
import type {Diagnosis, DiagnoseTarget} from './cache';
import {
  figureSections,
  formatFixed2Percent,
  funnelPeriod,
  logPeriod,
  ownerLines,
  resultTitleWithEmoji as titles,
  texts,
  writeFigure,
} from './sections';
import {FORMAT_TYPE_ENUM, NOTHING_BEFORE} from '../../../kit';

// Cells are divided by tabs, so that a spreadsheet puts them into columns.

type Lines = readonly string[];
const row = (cells: Lines) => cells.join('\t');
/** An empty line, the title and its lines; nothing if there are no lines. */
const section = (title: string, lines: Lines): Lines => (lines.length > 0 ? ['', title, ...lines] : []);
const percent = (value: number | null | undefined) => formatFixed2Percent(FORMAT_TYPE_ENUM.percent, value);

const changeOf = ({ratio}: AdvDataRow) => (isFromNothing(ratio ?? 0) ? NOTHING_BEFORE : percent(ratio ?? 0));

function planLines(result: PlanDiagnoseResult): Lines {
  const conclusions = (result.conclusions ?? []).flatMap((conclusion, at) => [
    ...(at > 0 ? [''] : []),
    `${conclusion.type_name}-${conclusion.status_name}`,
    ...(conclusion.summary ? [`结论：${conclusion.summary}`] : []),
    ...(conclusion.details?.length ? ['说明：', ...conclusion.details.map(detail => `📌 ${detail}`)] : []),
  ]);
  const log = (result.op_log ?? []).map(({key, text}) => `➢ ${key}：${text}`);
  const period = logPeriod(result);
  const predicted = result.predict_data ?? [];
  const steps = result.funnel_steps ?? [];
  return [
    ...section(
      titles.adStatus,
      (result.ad_status ?? []).map(status => `➢ ${status}`),
    ),
    ...section(titles.conclusion, conclusions),
    ...section(titles.opLog, log.length > 0 ? [...(period ? [period] : []), ...log] : [texts.noLog]),
    ...(steps.length > 0
      ? [
          '',
          titles.funnelSteps,
          ...(predicted.length > 0
            ? [row(predicted.map(({text}) => text)), predicted.map(writeFigure).join('\t\t')]
            : []),
          '',
          row(texts.funnelColumns),
          ...steps.map(({text, ratio, data}) => row([text, percent(ratio), percent(data)])),
          funnelPeriod(result),
        ]
      : []),
  ];
}

function accountLines(result: AccountDiagnoseResult, today: string): Lines {
  return [
    ...section(
      titles.conclusion,
      (result.conclusions ?? []).map(text => `📌 ${text}`),
    ),
    ...section(
      titles.needFocusTag,
      (result.need_focus_tag ?? []).map(tag => `❗${tag}`),
    ),
    ...section(titles.accountData, [row(texts.accountColumns)]),
    ...figureSections(result).flatMap(({title, rows}) => [
      title,
      ...rows.map(figure => row([figure.text, writeFigure(figure), changeOf(figure)])),
    ]),
    texts.accountNote(today),
  ];
}

/** The whole diagnosis as a text for a message or a spreadsheet. */
export function resultText(
  {id, name}: DiagnoseTarget,
  {kind, result}: Diagnosis,
  today = isoDay(new Date()),
): string {
  const isPlan = kind === 'plan';
  return [
    isPlan ? row(['计划(广告)', name]) : row(['账号', `${name}（${id}）`]),
    '',
    ...ownerLines(result, isPlan).map(({label, value}) => row([label, value])),
    ...(isPlan ? planLines(result) : accountLines(result, today)),
  ].join('\n');
}

/** Rejects if the phone refuses access to the clipboard. */
export const copyResult2Clipboard = (target: DiagnoseTarget, diagnosis: Diagnosis): Promise<void> =>
  Clipboard.setString(resultText(target, diagnosis));
