import type {EditorSegment} from '../../model/types';
// oxlint-disable-next-line import/default -- what comes is the script's text
import script from './editor.page.ts?page';
import style from './style.css?raw';

/** The sections of a report that is read, one below the other. */
export type ReportDetail = readonly {
  readonly module_name: string;
  /** Stands in grey beside the name. */
  readonly tip?: string;
  readonly segments: readonly EditorSegment[];
}[];

/** What the page's script gets at its start. */
export type PageSettings = {
  disabled: boolean;
  backgroundColor: string;
  color: string;
  caretColor: string;
  placeholderColor: string;
  initialCSSText: string;
  cssText: string;
  contentCSSText: string;
  pasteAsPlainText: boolean;
  pasteListener: boolean;
  keyUpListener: boolean;
  keyDownListener: boolean;
  inputListener: boolean;
  autoCapitalize: string;
  autoCorrect: boolean;
  defaultParagraphSeparator: string;
  firstFocusEnd: boolean;
  useContainer: boolean;
  placeholder: string;
  needCheckExtra: boolean;
  onlyCard: boolean;
  cardTypes: readonly string[];
  osVersion: string;
  isIOS: boolean;
  isIOS147: boolean;
  detailData: ReportDetail | null;
};

/** Neither the script nor the style may end its element early. */
const inScript = (code: string) => code.replace(/<(?=\/script|!--)/gi, '\\x3C');
const inStyle = (css: string) => css.replaceAll('<', '\\3C ');

const ownStyle = (settings: PageSettings) => `
${settings.initialCSSText}
body {background: ${settings.backgroundColor}; color: ${settings.color}; --placeholder: ${settings.placeholderColor}}
.section {caret-color: ${settings.caretColor}; ${settings.contentCSSText}}
${settings.cssText}`;

export const pageHtml = (settings: PageSettings) => `<!doctype html>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<meta name="format-detection" content="telephone=no">
<style>${style}${inStyle(ownStyle(settings))}</style>
<body><div id="editor"></div>
<script>window.editorSettings = ${JSON.stringify(settings).replaceAll('<', '\\u003c')};</script>
<script>${inScript(script)}</script>`;
