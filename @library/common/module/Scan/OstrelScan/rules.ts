import {OstrelAppName} from '@library/common/constants/identity';
import {appLink} from '@library/common/links/appLink';
import {isRecord} from '@library/core/isRecord';
import {safeRegExpTest} from '@library/core/tolerant';

/** A pattern, or a list of which one must match; an inner list matches when all of its patterns do. */
type Patterns = string | readonly (string | readonly string[])[];

/** Where a code leads. Empty conditions hold for every code. */
export type ScanDispatchRule = {
  version?: string;
  codeType?: string;
  regex?: Patterns;
  appKey?: string;
  routeName?: string;
  extraParams?: unknown;
  /** The page that opens leads back to the scanner. */
  keepOstrelScan?: boolean;
  bizType?: string;
  description?: string;
};

/** What a code is called in the history and in reports, wherever it leads. */
export type ScanNamingRule = {codeType?: string; regex?: Patterns; description?: string};

export type ScanLinkFilter = {whiteList?: readonly string[]; blackList?: readonly string[]};

/** All of it comes from the remote configuration, and any of it may be missing. */
export type ScanDispatchSettings = {
  custom?: readonly ScanDispatchRule[];
  veskConfig?: readonly ScanNamingRule[];
  web?: ScanLinkFilter;
  appLink?: ScanLinkFilter;
};

export type ScannedCode = {text: string; codeType: string | undefined};

export function matchScanPattern(regex: Patterns | undefined, text: string): boolean {
  const matches = (pattern: string) => safeRegExpTest(pattern, text);
  if (!Array.isArray(regex)) return matches((regex as string | undefined) ?? '');
  return regex.some((one: string | readonly string[]) =>
    typeof one === 'string' ? matches(one) : Array.isArray(one) && one.every(matches),
  );
}

const rulesOf = <Rule>(list: readonly Rule[] | undefined): readonly Rule[] =>
  Array.isArray(list) ? list.filter(isRecord as (rule: unknown) => rule is Rule) : [];

const fits = ({codeType, regex}: ScanNamingRule, code: ScannedCode) =>
  (!codeType || codeType === code.codeType) && matchScanPattern(regex, code.text);

/** The last rule that fits counts, and only if it names a page. */
export function matchScanDispatchRule(
  {custom}: ScanDispatchSettings,
  code: ScannedCode,
  appVersion: string,
): ScanDispatchRule | undefined {
  const rule = rulesOf(custom).findLast(
    one => (!one.version || one.version === appVersion) && fits(one, code),
  );
  return rule?.appKey && rule.routeName ? rule : undefined;
}

export const findScanNamingRule = ({veskConfig}: ScanDispatchSettings, code: ScannedCode) =>
  rulesOf(veskConfig).find(rule => fits(rule, code));

export function passesScanLinkFilter(filter: ScanLinkFilter | undefined, text: string): boolean {
  const isListed = (patterns: readonly string[]) => patterns.some(pattern => safeRegExpTest(pattern, text));
  const [white, black] = [filter?.whiteList, filter?.blackList].map(list =>
    Array.isArray(list) ? list : [],
  );
  return white?.length ? isListed(white) : !isListed(black ?? []);
}

/** The link to the page that a rule names, with all that was scanned. */
export function linkOf(rule: ScanDispatchRule, {text, codeType}: ScannedCode): string {
  const {appKey, routeName = '', extraParams, keepOstrelScan} = rule;
  const params = {
    from: 'OstrelScan',
    scanResult: text,
    codeType,
    extraParams,
    keepOstrelScan: keepOstrelScan === true,
  };
  return appLink(routeName, params, appKey === OstrelAppName ? undefined : appKey);
}
